/*
 * Works the date fields through their labels, texts and roles, and checks what reaches their
 * callbacks. `Date.now` stands still at NOW and the language goes back to Persian before each
 * test, so that expected dates can be written out; tests of the Gregorian picker switch the
 * language themselves. The picker tests begin with `openField`, whose returned mock collects the
 * picks. A single day comes back as noon in UTC, the ends of a range as the first and last
 * millisecond of the day in Tehran. The other tests type into the three boxes of `DateInput` or
 * ask `isTypedDate`.
 */
import type { ReactNode } from 'react';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { userAccountStore } from '@/core/stores/userAccount';
import { LanguageContext } from '@/core/translations/LanguageProvider';
import { testLanguage } from '@/testing/testLanguage';
import { DateField, type DateFieldProps } from './DateField';
import { DateInput, isTypedDate } from './DateInput';
import { DateRangeFields } from './DateRangeFields';

/** 5 Farvardin 1405, 12:34:56.789 in Tehran. */
const NOW = Date.parse('2026-03-25T09:04:56.789Z');

const wrapper = ({ children }: { children: ReactNode }) => (
  <LanguageContext value={testLanguage}>{children}</LanguageContext>
);

/**
 * Needs exactly one element with this whole text: `getByText` throws on none and on several.
 */
const press = (name: string) => fireEvent.click(screen.getByText(name));
const pressDay = (name: string) => fireEvent.click(screen.getByLabelText(name));
/**
 * The cancel button, in either language, is the sign that a picker is on show.
 */
const isOpen = () => screen.queryByText(/^(انصراف|Cancel)$/) !== null;

beforeEach(() => {
  jest.spyOn(Date, 'now').mockReturnValue(NOW);
  // The store outlives a test, and some tests leave it in English.
  userAccountStore.updateSelectedLang('fa');
});
afterEach(() => jest.restoreAllMocks());

/**
 * Renders the field and presses it once, so a test starts with the picker open unless the field is
 * off. The given props come last and replace the defaults.
 */
function openField(props: Partial<DateFieldProps> = {}) {
  const setDatePicked = jest.fn();
  render(<DateField title="Due" value={null} setDatePicked={setDatePicked} {...props} />, {
    wrapper,
  });
  // Anchored at the start because a value may follow the title, while the label of the cross only
  // ends in "Due".
  fireEvent.click(screen.getByLabelText(/^Due/));
  return setDatePicked;
}

test('the Jalali picker hands over the very day that was tapped, then goes', () => {
  const setDatePicked = openField();
  pressDay('1 فروردین 1405');
  press('اعمال');
  // 1 Farvardin 1405 is 21 March 2026. Comparing the whole list of calls also proves that there
  // was just one.
  expect(setDatePicked.mock.calls).toEqual([[Date.UTC(2026, 2, 21, 12)]]);
  expect(isOpen()).toBe(false);
});

test('an untouched picker gives today, and cancelling changes nothing', () => {
  // This value is 1 Farvardin 1403, yet applying without a tap is expected to give 25 March 2026,
  // the day of NOW.
  const setDatePicked = openField({ value: 1710880200000 });
  press('انصراف');
  expect(setDatePicked).not.toHaveBeenCalled();
  expect(isOpen()).toBe(false);
  fireEvent.click(screen.getByLabelText(/^Due/));
  press('اعمال');
  expect(setDatePicked.mock.calls).toEqual([[Date.UTC(2026, 2, 25, 12)]]);
});

test('a cross empties a date that may be missing, and no other', () => {
  const cross = () => screen.queryByLabelText('پاک کردن Due');
  const setDatePicked = openField({ value: NOW });
  fireEvent.click(cross()!);
  expect(setDatePicked.mock.calls).toEqual([[null]]);
  // Each of these props alone must take the cross away; `value: null` does so by replacing NOW.
  for (const props of [{ value: null }, { required: true }, { shouldNotNull: true }, { deactive: true }]) {
    // Without this the earlier field would still be there, and the search for "Due" would find
    // two.
    cleanup();
    openField({ value: NOW, ...props });
    expect(cross()).toBeNull();
  }
});

test('a field that is off opens nothing', () => {
  const onPress = jest.fn();
  openField({ deactive: true, onPress });
  expect(onPress).not.toHaveBeenCalled();
  expect(isOpen()).toBe(false);
});

test('the months and years of the Jalali picker lead to the month wanted', () => {
  const setDatePicked = openField();
  press('1405');
  // The first match is the year on the page behind the dialog, so it is dropped. The rest run from
  // 1405 - 100 to 1405 + 20, which makes 121 years.
  expect(
    screen
      .getAllByText(/^\d{4}$/)
      .slice(1)
      .map(({ textContent }) => Number(textContent)),
  ).toEqual(Array.from({ length: 121 }, (_, index) => 1305 + index));
  press('1399');
  press('انتخاب');
  press('فروردین');
  press('مهر');
  press('انتخاب');
  // One month back from Mehr 1399 is Shahrivar, whose 31st is tapped next.
  pressDay('ماه قبل');
  pressDay('31 شهریور 1399');
  // The button for tomorrow counts from today and not from the day just tapped: the result is 26
  // March 2026, not a day in 1399.
  press('فردا');
  press('اعمال');
  expect(setDatePicked).toHaveBeenCalledWith(Date.UTC(2026, 2, 26, 12));
});

test('the months of the Gregorian picker stay in the year on show, and its years in the month', () => {
  userAccountStore.updateSelectedLang('en');
  const setDatePicked = openField();
  // Each step presses what the page shows and picks something else. Finding "Mar" after the change
  // to 1989 proves that the month was kept, and finding "1989" after June proves the same of the
  // year.
  for (const [shown, choice] of [
    ['2026', '1989'],
    ['Mar', 'June'],
    ['1989', '1988'],
  ]) {
    press(shown);
    fireEvent.click(screen.getByRole('radio', { name: choice }));
    press('Select');
  }
  pressDay('17 June 1988');
  press('Apply');
  expect(setDatePicked).toHaveBeenCalledWith(Date.UTC(1988, 5, 17, 12));
});

test('days before a limit are refused: by the Jalali page itself, by the apply button of the Gregorian one', () => {
  const persian = openField({ notActiveBefore: NOW });
  // 4 Farvardin is 24 March, one day before the limit. The tap is ignored, so applying still gives
  // today.
  pressDay('4 فروردین 1405');
  press('اعمال');
  expect(persian).toHaveBeenCalledWith(Date.UTC(2026, 2, 25, 12));

  // The field is already rendered and has to follow the change of language, hence `act`.
  act(() => userAccountStore.updateSelectedLang('en'));
  fireEvent.click(screen.getByLabelText(/^Due/));
  pressDay('24 March 2026');
  press('Apply');
  // The one call is still that of the Jalali picker. The refused dialog stays open, as the next
  // day is tapped without opening it again.
  expect(persian).toHaveBeenCalledTimes(1);
  pressDay('25 March 2026');
  press('Apply');
  expect(persian).toHaveBeenCalledTimes(2);
});

const messages = {
  year: 'سال باید بین 1300 تا 1500 باشد',
  month: 'ماه باید بین 01 تا 12 باشد',
  day: 'روز باید بین 01 تا 31 باشد',
  mehr: 'این ماه 30 روز دارد',
  esfand: 'این ماه در این سال 29 روز دارد',
};

test.each<[typed: string[], date: string, message: string | undefined]>([
  [['1250'], '1250--', messages.year],
  [['1299'], '1299--', messages.year],
  [['1300'], '1300--', undefined],
  [['۱۴۰۲'], '1402--', undefined],
  [['1402', '7'], '1402-07-', undefined],
  [['1402', '13'], '1402-13-', messages.month],
  [['1402', '13', '32'], '1402-13-32', messages.day],
  [['1402', '13', '31'], '1402-13-31', messages.month],
  [['1403', '12', '30'], '1403-12-30', undefined],
  [['1404', '12', '30'], '1404-12-30', messages.esfand],
  [['1404', '07', '31'], '1404-07-31', messages.mehr],
])('typing %j gives %s', async (typed, date, message) => {
  const onDateChange = jest.fn();
  render(<DateInput onDateChange={onDateChange} />, { wrapper });
  const inputs = screen.getAllByRole('textbox');
  // The texts go to year, month and day in this order. A shorter list leaves the later boxes
  // empty, which gives dates such as "1402-07-".
  for (const [index, text] of typed.entries()) await userEvent.type(inputs[index], text);
  // Once the focus has left the box, a single "7" must have been reported as "07".
  await userEvent.tab();
  expect(onDateChange).toHaveBeenLastCalledWith(date);
  // Without an alert this is undefined, just like the message of the rows that expect none.
  expect(screen.queryByRole('alert')?.textContent).toBe(message);
});

test('a full box passes the focus on, and the validator judges complete dates', async () => {
  // Compares as text, which works because the year comes first with four digits: "1390-02-05" lies
  // after "1387", "1380-02-05" before it.
  const customValidator = (date: string) => ({ error: date > '1387' ? 'Too young' : '' });
  render(<DateInput onDateChange={jest.fn()} value="1390-01-05" customValidator={customValidator} />, {
    wrapper,
  });
  const [year, month] = screen.getAllByRole<HTMLInputElement>('textbox');
  await userEvent.clear(month);
  await userEvent.type(month, '02');
  expect(screen.queryByText('Too young')).not.toBeNull();
  await userEvent.clear(year);
  await userEvent.type(year, '1380');
  expect(screen.queryByRole('alert')).toBeNull();
  // No Tab was pressed: the fourth digit of the year moved the focus.
  expect(document.activeElement).toBe(month);
});

test('a date is typed over however quickly the digits come', async () => {
  const onDateChange = jest.fn();
  render(<DateInput onDateChange={onDateChange} value="1402-07-15" />, { wrapper });
  // Without a delay the keys follow each other at once, so the focus has to move on and the old
  // digits have to give way before the next key.
  const user = userEvent.setup({ delay: null });
  await user.click(screen.getAllByRole('textbox')[0]);
  // One run of eight digits fills all three boxes: 1365, 11 and 20.
  await user.keyboard('13651120');
  expect(onDateChange).toHaveBeenLastCalledWith('1365-11-20');
});

test('a range takes each day whole, and a pick goes to its own field alone', () => {
  const [setFrom, setTill] = [jest.fn(), jest.fn()];
  render(<DateRangeFields from={null} till={null} {...{ setFrom, setTill }} />, { wrapper });
  pressDay('از');
  press('اعمال');
  pressDay('تا');
  press('انصراف');
  // Midnight of 25 March in Tehran, 3:30 ahead of UTC, is 20:30 of the day before.
  expect(setFrom.mock.calls).toEqual([[Date.parse('2026-03-24T20:30:00Z')]]);
  expect(setTill).not.toHaveBeenCalled();
  pressDay('تا');
  press('اعمال');
  // One millisecond before the next midnight in Tehran, so the range includes the whole last day.
  expect(setTill.mock.calls).toEqual([[Date.parse('2026-03-25T20:29:59.999Z')]]);
  expect(setFrom).toHaveBeenCalledTimes(1);
});

test.each([
  ['1403-12-30', true],
  ['1404-12-30', false],
  ['1403-13-01', false],
  ['1403-1-1', false],
  ['1403--', false],
  ['--', false],
  ['', false],
])('%j is a date: %s', (text, isDate) => expect(isTypedDate(text)).toBe(isDate));
