/*
 * Pins down how amounts are spelled in words, checked, rounded and typed, first through plain
 * functions and then through rendered fields. The stores are shared by all tests here, so a hook
 * puts language, currency and decimal places back before each one: a rial business in the Persian
 * interface. Tests that need euros, another separator format or English change the stores
 * themselves. Small wrapper components hold the state of a field where what it hands on has to
 * come back as its next value.
 */
import { useState } from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { LanguageProvider } from '@/core/translations/LanguageProvider';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { AmountInput } from './AmountInput';
import { rialToPersianWords, rialToPersianWordsToman } from './amountInWords';
import { RIAL } from './businessCurrency';
import { checkErrors, hasTrueProperty } from './checks';
import { fixRounding } from './fixRounding';
import { FormattedAmountInput } from './FormattedAmountInput';
import { moneyError, priceError } from './moneyError';
import { Stepper } from './Stepper';

// The other settings are spread from what is there, so a changed separator format would carry over
// into the next test.
beforeEach(() => {
  userAccountStore.updateSelectedLang('fa');
  businessStore.updateSelectedBusinessSettings({
    ...businessStore.selectedBusinessSettings,
    currencyCode: 'IRR',
    currencyDecimalPlaces: '0',
  });
});

// Tomans come from cutting the last digit off the text: 1234.5 gives "1234", then "123". Long
// texts never become a number, so the twenty digits stay exact. Of 68 nines 67 are left, one more
// than the 22 scales of three digits can name. The number 0 is falsy and comes back as it is, but
// the text '0' is spelled out.
test.each([
  [9, 'صفر'],
  ['0', 'صفر'],
  [15, 'یک'],
  [110, 'یازده'],
  [1000, 'یکصد'],
  [1200, 'یکصد و بیست'],
  [2150, 'دویست و پانزده'],
  [-1200, 'یکصد و بیست'],
  [1234.5, 'یکصد و بیست و سه'],
  [12000, 'یک هزار و دویست'],
  [120000, 'دوازده هزار'],
  ['10000000', 'یک میلیون'],
  [1000000000, 'یکصد میلیون'],
  ['90000000000000000070', 'نه تریلیون و هفت'],
  ['9'.repeat(68), 'خارج از محدوده'],
  ['abc', 'abc'],
  [0, 0],
])('%s rials are %s', (amount, words) => {
  expect(rialToPersianWordsToman(amount)).toBe(words);
});

// Unlike the toman version, this one hands back only blank texts and what is no number, so the
// number 0 becomes a word here.
test.each([
  [1001, 'یک هزار و یک'],
  [1002500, 'یک میلیون و دو هزار و پانصد'],
  [115, 'یکصد و پانزده'],
  ['-3000', 'سه هزار'],
  [21.9, 'بیست و یک'],
  [0, 'صفر'],
  ['', ''],
  ['12a', '12a'],
])('%s rials are %s', (amount, words) => {
  expect(rialToPersianWords(amount)).toBe(words);
});

test('an amount is refused when it is no number or no longer exact; no amount is fine', () => {
  // 9007199254740991 is the largest safe integer. The text ending in 3 below is read as the number
  // ending in 2, which is still above the limit and therefore refused.
  for (const fine of [undefined, null, '', 0, '0', '12.', '.5', -1e9, '9007199254740991']) {
    // The value stands beside its result so that a failure in the loop shows which one it was.
    expect([fine, checkErrors(fine)]).toEqual([fine, false]);
  }
  for (const wrong of ['12a', '.', '1,000', Number.NaN, Infinity, '9007199254740993', -1e16]) {
    expect([wrong, checkErrors(wrong)]).toEqual([wrong, true]);
  }
  expect([undefined, {}, { a: false }, { a: false, b: true }].map(hasTrueProperty)).toEqual([
    false,
    false,
    false,
    true,
  ]);
});

// Zeros after the point pass in rials when there are two of them, but not three: "1.000" may be
// meant as a thousand, so it is refused in both currencies.
test.each([
  // amount, what is wrong with it in rials, and in euros
  ['1250000', undefined, undefined],
  ['12.00', undefined, undefined],
  ['12.5', 'RIALS_HAVE_NO_DECIMALS', undefined],
  ['1.250', 'RIALS_HAVE_NO_DECIMALS', 'MONEY_HAS_TWO_DECIMALS'],
  ['1.000', 'RIALS_HAVE_NO_DECIMALS', 'MONEY_HAS_TWO_DECIMALS'],
  ['12a', 'largeNumberError', 'largeNumberError'],
  ['-1250', 'largeNumberError', 'largeNumberError'],
  ['', undefined, undefined],
])('%s as money: %s in rials, %s in euros', (amount, inRials, inEuros) => {
  expect(moneyError(amount)).toBe(inRials);
  const settings = { ...businessStore.selectedBusinessSettings, currencyCode: 'EUR' };
  // The switch to euros must come after the first check, which relies on the rials set before the
  // test. The last check names `RIAL` itself and so has to ignore the business's euros.
  businessStore.updateSelectedBusinessSettings(settings);
  expect(moneyError(amount)).toBe(inEuros);
  expect(moneyError(amount, { currency: RIAL })).toBe(inRials);
});

test('money that nobody changed is fine, also with the decimals of earlier days', () => {
  expect(moneyError('528440.37', { before: 528440.37 })).toBeUndefined();
  expect(priceError('12.345', 12.345)).toBeUndefined();
  // "450.000" equals the earlier 450 as a number and is refused all the same, so being numerically
  // unchanged does not excuse three decimals in rials.
  expect([moneyError('450.000', { before: 450 }), priceError('450.000', 450)]).toEqual([
    'RIALS_HAVE_NO_DECIMALS',
    'RIALS_HAVE_NO_DECIMALS',
  ]);
});

test('a price may have decimals, but in rials not three: they are thousands', () => {
  const prices = ['450.000', '12.5', '12.3456', '12a'];
  expect(prices.map((price) => priceError(price))).toEqual([
    'RIALS_HAVE_NO_DECIMALS',
    undefined,
    undefined,
    'largeNumberError',
  ]);
  // The same three decimals that `moneyError` refuses in euros are fine for a price.
  businessStore.updateSelectedBusinessSettings({ ...businessStore.selectedBusinessSettings, currencyCode: 'EUR' });
  expect(priceError('0.375')).toBeUndefined();
});

// Halves go up, not away from zero: -0.125 becomes -12.5, then -12, then -0.12. 1.005 times 100
// falls just short of 100.5 in binary and so ends as 1. Text that is no number gives NaN, which
// turns into 0.
test.each([
  [0.125, 0.13],
  [-0.125, -0.12],
  [2.345, 2.35],
  [1.005, 1],
  ['12.345', 12.35],
  ['abc', 0],
  ['', 0],
  [undefined, 0],
])('%s to two places is %s', (value, rounded) => {
  expect(fixRounding(value, 2)).toBe(rounded);
});

function Price({ keepsNumbers, onChange }: { keepsNumbers?: boolean; onChange?: (text: string) => void }) {
  const [value, setValue] = useState<string | number>('');
  const change = (text: string) => {
    onChange?.(text);
    // With `keepsNumbers` the field gets back less than it handed on: "12." returns as 12 and
    // "12.50" as 12.5.
    setValue(keepsNumbers ? Number(text) : text);
  };
  return <FormattedAmountInput placeholder="Price" value={value} onChangeText={change} />;
}

test('an amount is grouped while it is typed and handed on plain', () => {
  const onChange = jest.fn();
  render(<Price onChange={onChange} />);
  const input = screen.getByLabelText<HTMLInputElement>('Price');
  // The order of the rows matters, because one field runs through them all: "12 million" is
  // expected to leave the 12,000,000 of the row before. This field also drops the minus.
  for (const [typed, shown, amount] of [
    ['۱۲۳۴', '1,234', '1234'],
    ['1,234.', '1,234.', '1234.'],
    ['1,234٫5', '1,234.5', '1234.5'],
    [' -12 000 000 IRR', '12,000,000', '12000000'],
    // Not a number, so the field keeps its value.
    ['12 million', '12,000,000', '12000000'],
    ['0001', '0,001', '0001'],
    ['.5', '.5', '.5'],
  ]) {
    fireEvent.change(input, { target: { value: typed } });
    expect([input.value, onChange.mock.lastCall]).toEqual([shown, [amount]]);
  }
  // Forgetting the earlier calls lets the empty list prove that a second point hands nothing on.
  onChange.mockClear();
  fireEvent.change(input, { target: { value: '.5.' } });
  expect([input.value, onChange.mock.calls]).toEqual(['.5', []]);
});

test('an amount may be typed and pasted as the app writes it; what is no number stays as it is', () => {
  const onChange = jest.fn();
  render(<AmountInput placeholder="Amount" value="" onChangeText={onChange} />);
  for (const [typed, amount] of [
    ['۱٬۰۹۰', '1090'],
    ['-12,345,678.9', '-12345678.9'],
    ['\u2066-1,250\u2069', '-1250'],
    ['1,23', '1.23'],
    ['1.5,234', '1.5,234'],
  ]) {
    fireEvent.change(screen.getByLabelText('Amount'), { target: { value: typed } });
    expect(onChange).toHaveBeenLastCalledWith(amount);
  }
});

test.each([FormattedAmountInput, AmountInput, FloatingLabelInput])(
  'a field for figures learns from the second mark what the first one was',
  async (Field) => {
    function Form() {
      const [value, setValue] = useState('');
      return (
        <>
          <Field placeholder="Figure" keyboardType="decimal-pad" value={value} onChangeText={setValue} />
          <output>{value}</output>
        </>
      );
    }
    render(<Form />);
    // The keys must arrive one by one: after "۱۲/۵۰۰" the slash could still be a decimal mark, and
    // only the second slash shows that both separate thousands. The `output` element, found by its
    // role `status`, shows what the form holds.
    await userEvent.type(screen.getByLabelText('Figure'), '۱۲/۵۰۰/۰۰۰');
    expect(screen.getByRole('status').textContent).toBe('12500000');
  },
);

test('an amount copied where a comma stands before the decimals keeps its worth', async () => {
  const { selectedBusinessSettings } = businessStore;
  // The first character separates thousands and the second one decimals, so "1.234" is 1234 here.
  // "900,000" still counts as thousands because three digits follow the comma.
  businessStore.updateSelectedBusinessSettings({ ...selectedBusinessSettings, currencyformat: '.,' });
  const [inPrice, inAmount] = [jest.fn(), jest.fn()];
  render(<Price onChange={inPrice} />);
  render(<AmountInput placeholder="Amount" value="" onChangeText={inAmount} />);
  for (const [pasted, amount] of [
    ['1.234,50 EUR', '1234.50'],
    ['1.234', '1234'],
    ['12,35', '12.35'],
    ['900,000', '900000'],
    ['1234.5', '1234.5'],
  ]) {
    fireEvent.change(screen.getByLabelText('Price'), { target: { value: pasted } });
    fireEvent.change(screen.getByLabelText('Amount'), { target: { value: pasted } });
    expect([inPrice, inAmount].map(({ mock }) => mock.lastCall)).toEqual([[amount], [amount]]);
  }
  fireEvent.change(screen.getByLabelText('Amount'), { target: { value: '\u2066-1.234,50\u2069 EUR' } });
  expect(inAmount).toHaveBeenLastCalledWith('-1234.50');
  fireEvent.change(screen.getByLabelText('Price'), { target: { value: '\u200E900,000 ریال' } });
  expect(inPrice).toHaveBeenLastCalledWith('900000');
  await userEvent.clear(screen.getByLabelText('Price'));
  // Typed by key, the text passes through "1.2" and "1.23", which look like decimals, and must
  // still end as 1234.
  await userEvent.type(screen.getByLabelText('Price'), '1.234');
  expect(inPrice).toHaveBeenLastCalledWith('1234');
  // The hook before each test leaves the separator format alone, so it is put back here.
  act(() => businessStore.updateSelectedBusinessSettings(selectedBusinessSettings));
});

test('a screen that keeps numbers does not take the point or a zero away while one types', async () => {
  render(<Price keepsNumbers />);
  const input = screen.getByLabelText<HTMLInputElement>('Price');
  await userEvent.type(input, '12.50');
  expect(input.value).toBe('12.50');
  // Two backspaces lead from "12.50" over "12.5" to "12.", while the parent holds only 12. The
  // field has to keep the typed text instead of writing that number anew.
  await userEvent.type(input, '{Backspace}{Backspace}');
  expect(input.value).toBe('12.');
  await userEvent.clear(input);
  await userEvent.type(input, '0.5');
  expect(input.value).toBe('0.5');
  await userEvent.clear(input);
  await userEvent.type(input, '.5');
  expect(input.value).toBe('.5');
});

test('a digit typed in the middle of an amount leaves the caret behind it', async () => {
  render(<Price />);
  const input = screen.getByLabelText<HTMLInputElement>('Price');
  await userEvent.type(input, '1234567');
  // The caret stands after "1,2". With the 9 the groups move, and "12,9" puts the caret at 4.
  await userEvent.type(input, '۹', { initialSelectionStart: 3, initialSelectionEnd: 3 });
  expect([input.value, input.selectionStart]).toEqual(['12,934,567', 4]);
  // Before a separator, so that a backspace takes the digit back.
  await userEvent.type(input, '5', { initialSelectionStart: 3, initialSelectionEnd: 3 });
  expect(input.value).toBe('125,934,567');
  // `keyboard` types at the caret as it stands; `type` would click the field first and move it.
  await userEvent.keyboard('{Backspace}');
  expect(input.value).toBe('12,934,567');
});

test('a rial amount is read back in toman words in Persian only, and not beside an error', () => {
  const shown = () => document.body.textContent;
  const { rerender } = render(<AmountInput onChangeText={jest.fn()} value="10000000" />);
  expect(shown()).toContain('10,000,000 ریال - یک میلیون تومان');
  // The whole text is compared, so neither the amount nor its words may remain beside the error.
  rerender(<AmountInput onChangeText={jest.fn()} value="10000000" hasError errorText="Too large" />);
  expect(shown()).toBe('Too large');
  rerender(<FormattedAmountInput onChangeText={jest.fn()} value="10000000" currency="USD" />);
  expect(shown()).toBe('USDیک میلیون تومان');
  // The store changes outside of an event, so `act` lets observing components settle before the
  // next look.
  act(() => userAccountStore.updateSelectedLang('en'));
  rerender(<AmountInput onChangeText={jest.fn()} value="10000000" />);
  expect(shown()).toBe('10,000,000 IRR');
});

test('a typed number of pieces takes the place of the 1 with which a line begins', async () => {
  const Pieces = () => {
    const [value, setValue] = useState('1');
    return <Stepper label="Pieces" value={value} onChangeText={setValue} canTakeOne />;
  };
  render(<Pieces />, { wrapper: LanguageProvider });
  const input = screen.getByRole<HTMLInputElement>('textbox', { name: 'Pieces' });
  // The click brings the focus that selects the 1, and only then do the keys replace it.
  await userEvent.click(input);
  await userEvent.keyboard('10');
  expect(input.value).toBe('10');
});
