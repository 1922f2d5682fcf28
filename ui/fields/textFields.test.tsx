/*
 * Checks the text inputs from outside, by the roles, labels and texts they render and by what they
 * hand to their handlers. Changes of text go in either as one finished event or key by key through
 * userEvent, where redraws between the keys matter. Tests that follow a field through several
 * states render it once and then use rerender, so that state kept inside the component carries
 * over from step to step.
 */
import { useState, type ComponentProps } from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { convertPersianToEnglishDigits } from '@/ui/text/digits';
import { FloatingLabelInput } from './FloatingLabelInput';
import { InputWithButton } from './InputWithButton';
import { LabeledInput } from './LabeledInput';
import { memoField } from './memoField';
import { PrefixedInput } from '@/showcase/parked/kit/PrefixedInput';
import { SearchInput } from './SearchInput';

/**
 * Replaces the whole text in a single change event, as a paste would, so handlers run once. It
 * needs exactly one textbox on the page, because getByRole throws on none or several.
 */
const type = (text: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value: text } });

// The ٣ is an Arabic digit with a code of its own, unlike the Persian ۳, and has to come through
// unchanged.
test('Persian digits alone become Latin, at every place', () => {
  expect(convertPersianToEnglishDigits('۰۱۲۳۴۵۶۷۸۹ الف ۹۹-٣ a')).toBe('0123456789 الف 99-٣ a');
  expect(convertPersianToEnglishDigits(null)).toBeNull();
});

// The typed text is two Persian digits and one Arabic three, which tells three behaviours apart:
// "123" means both scripts were converted, "12٣" Persian alone, and "۱۲٣" that the text was handed
// on as it came. The same keyboardType can differ between components: "phone-pad" converts in the
// floating field but not in the labelled one.
test.each([
  ['numeric floating field', FloatingLabelInput, { keyboardType: 'numeric' }, '123'],
  ['telephone floating field', FloatingLabelInput, { keyboardType: 'phone-pad' }, '123'],
  ['general floating field', FloatingLabelInput, {}, '۱۲٣'],
  ['floating field that wants Latin digits', FloatingLabelInput, { enDigits: true }, '12٣'],
  ['numeric labelled field', LabeledInput, { keyboardType: 'number-pad' }, '123'],
  ['telephone labelled field', LabeledInput, { keyboardType: 'phone-pad' }, '۱۲٣'],
  ['search box', SearchInput, { keyboardType: 'numeric' }, '۱۲٣'],
  ['field with a button', InputWithButton, { keyboardType: 'numeric' }, '۱۲٣'],
] as [string, typeof LabeledInput, ComponentProps<typeof LabeledInput>, string][])(
  'a %s hands on the right digits',
  (_, Field, props, expected) => {
    const onChangeText = jest.fn();
    render(<Field {...props} onChangeText={onChangeText} />);
    type('۱۲٣');
    expect(onChangeText).toHaveBeenCalledWith(expected);
  },
);

// The vertical tab turns into a line break in a multiline field and into a space elsewhere, while
// U+0002 comes through in neither. The invisible joiners inside the Persian word and the emoji
// must survive, so a filter can't simply drop whatever has no visible shape.
test.each([
  [true, 'خانه‌ی 12\nتهران 👩‍🌾 اَ'],
  [false, 'خانه‌ی 12 تهران 👩‍🌾 اَ'],
])(
  'a field takes nothing that no file can hold, and breaks lines as Word does where it may: %s',
  (multiline, expected) => {
    const onChangeText = jest.fn();
    render(<LabeledInput multiline={multiline} onChangeText={onChangeText} />);
    type('خانه‌ی 12\vتهران 👩‍🌾\u0002اَ');
    expect(onChangeText).toHaveBeenCalledWith(expected);
  },
);

// The name is matched exactly, so whatever marks the field as required must stay out of its
// accessible name.
test('a field is found by its label, tells of an error under it, and shows no input while read-only', () => {
  const { rerender } = render(<FloatingLabelInput placeholder="Email" required hasError errorText="Wrong" value="x" />);
  expect(screen.getByRole('textbox', { name: 'Email' }).getAttribute('aria-invalid')).toBe('true');
  expect(screen.queryByText('Wrong')).not.toBeNull();

  // An empty errorText leaves the place under the field to the helper text, even while hasError is
  // set.
  rerender(<FloatingLabelInput placeholder="Email" required hasError errorText="" helperText="Help" value="x" />);
  expect(screen.queryByText('Help')).not.toBeNull();

  // A read-only zero is shown as "-", not as "0".
  rerender(<FloatingLabelInput placeholder="Email" disabled value={0} />);
  expect(screen.queryByRole('textbox')).toBeNull();
  expect(screen.queryByText('-')).not.toBeNull();
});

// Each letter redraws Form, which gives both fields a new style array and a new closure. City
// still stays as it is, because memoField compares styles by content and takes handlers as equal.
test('typing redraws the field typed into alone, while the others call the latest handlers', async () => {
  const drawn: string[] = [];
  const Field = memoField(function Field(props: ComponentProps<typeof FloatingLabelInput>) {
    drawn.push(props.placeholder ?? '');
    return <FloatingLabelInput {...props} />;
  });
  function Form() {
    const [form, setForm] = useState({ name: '', city: '' });
    const field = (key: keyof typeof form) => (
      <Field
        key={key}
        placeholder={key}
        value={form[key]}
        containerStyle={[{ margin: 1 }]}
        onChangeText={(text) => setForm({ ...form, [key]: text })}
      />
    );
    return [field('name'), field('city')];
  }
  render(<Form />);
  await userEvent.type(screen.getByLabelText('name'), 'ab');
  // Two draws when mounted, then one of "name" for each of the letters "a" and "b".
  expect(drawn).toEqual(['name', 'city', 'name', 'name']);
  // City was last drawn while the name was empty. If it called the handler from that draw,
  // spreading the old form would wipe out "ab".
  await userEvent.type(screen.getByLabelText('city'), 'c');
  expect(screen.getAllByRole<HTMLInputElement>('textbox').map(({ value }) => value)).toEqual(['ab', 'c']);
});

// Taking secureTextEntry away doesn't reveal the text; the press on the eye does. The input is
// looked up once, so the component has to keep the same element through the redraws.
test('a secret is hidden until the eye is pressed, whatever the form says later', async () => {
  const { rerender } = render(<FloatingLabelInput placeholder="Password" secureTextEntry value="s" />);
  const input = screen.getByLabelText<HTMLInputElement>('Password');
  rerender(<FloatingLabelInput placeholder="Password" value="s" />);
  expect(input.type).toBe('password');
  rerender(<FloatingLabelInput placeholder="Password" secureTextEntry value="s" />);
  await userEvent.click(screen.getByRole('button'));
  expect(input.type).toBe('text');
  rerender(<FloatingLabelInput placeholder="Password" secureTextEntry hideEye value="s" />);
  expect(screen.queryByRole('button')).toBeNull();
});

// The second round shows that turning isFocusedByParent off and on starts a fresh wait. The round
// stands in the compared list so that a failure tells which one it was.
test('a field takes the focus 300 ms after its screen asks, each time anew', () => {
  jest.useFakeTimers();
  const { rerender } = render(<SearchInput placeholder="Search" isFocusedByParent />);
  const input = screen.getByRole('textbox');
  for (const round of [1, 2]) {
    act(() => jest.advanceTimersByTime(299));
    expect([round, document.activeElement]).not.toEqual([round, input]);
    act(() => jest.advanceTimersByTime(1));
    expect(document.activeElement).toBe(input);
    act(() => input.blur());
    rerender(<SearchInput placeholder="Search" isFocusedByParent={false} />);
    rerender(<SearchInput placeholder="Search" isFocusedByParent />);
  }
  // userEvent waits on real timers between its steps, so the tests below would hang on fake ones.
  jest.useRealTimers();
});

// With automatedSearch an empty box has no button. Text brings one, and so does leaving
// automatedSearch out; both presses end in handleClose, hence two calls.
test('the search box searches while empty, and clears or closes otherwise', async () => {
  const handleClose = jest.fn();
  const { rerender } = render(<SearchInput automatedSearch handleClose={handleClose} value="" />);
  expect(screen.queryByRole('button')).toBeNull();
  rerender(<SearchInput automatedSearch handleClose={handleClose} value="x" />);
  await userEvent.click(screen.getByRole('button'));
  rerender(<SearchInput handleClose={handleClose} value="" />);
  await userEvent.click(screen.getByRole('button'));
  expect(handleClose).toHaveBeenCalledTimes(2);
});

// Example and value have to form one text, "pelora/x", and the error takes its place.
test('an example is completed by the value until there is an error to show', () => {
  const { rerender } = render(<PrefixedInput placeholder="Shop" example="pelora/" value="x" />);
  expect(screen.queryByText('pelora/x')).not.toBeNull();
  rerender(<PrefixedInput placeholder="Shop" example="pelora/" value="x" hasError errorText="Taken" />);
  expect(screen.queryByText('pelora/x')).toBeNull();
  expect(screen.queryByText('Taken')).not.toBeNull();
});
