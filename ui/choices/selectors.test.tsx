/*
 * Renders the drop-down, the switch row, the radio button and the colour picker, and finds their
 * parts mostly by role and accessible name. Mock callbacks record what reaches the caller, and the
 * drawn text shows what reaches the user. The drop-down tests share one list and a fixed test
 * language.
 */
import { useState, type ReactNode } from 'react';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { userAccountStore } from '@/core/stores/userAccount';
import { LanguageContext } from '@/core/translations/LanguageProvider';
import { testLanguage } from '@/testing/testLanguage';
import { RadioButton } from './RadioButton';
import { SelectField } from './SelectField';
import { SwitchRow } from './SwitchRow';
import { ThemeColorPickerModal } from './ThemeColorPickerModal';
import { toSelectedIndex } from './useSelection';

const wrapper = ({ children }: { children: ReactNode }) => (
  <LanguageContext.Provider value={testLanguage}>{children}</LanguageContext.Provider>
);
/**
 * 'SEARCH' is a translation key, drawn as 'Search', while the cities are drawn as they stand.
 * 'Tehran' is there twice, so that only the index can tell which one was chosen.
 */
const items = ['SEARCH', 'Tehran', 'کرمان', 'Tehran'];

beforeEach(() => userAccountStore.updateSelectedLang('en'));

test('only a number of 0 or more preselects', () => {
  // An empty string needs its own check in the function, as Number('') is 0 and would preselect
  // the first item.
  expect([0, 2, '1', -1, null, undefined, '', 'x', Number.NaN].map(toSelectedIndex)).toEqual([
    0, 2, 1, -1, -1, -1, -1, -1, -1,
  ]);
});

test('a field shows the preselected text, follows its changes, and hands on the item that is chosen', async () => {
  const handleSelect = jest.fn();
  const field = (props: object) => (
    <SelectField items={items} selectorTitle="City" handleSelect={handleSelect} {...props} />
  );
  const { rerender } = render(field({ defaultValueByIndex: -1 }), { wrapper });
  screen.getByRole('button', { name: 'City' });
  rerender(field({ defaultValueByIndex: 0 }));
  await userEvent.click(screen.getByRole('button', { name: 'City Search' }));

  const options = await screen.findAllByRole('option');
  expect(options.map(({ textContent }) => textContent)).toEqual(['Search', 'Tehran', 'کرمان', 'Tehran']);
  fireEvent.click(options[3]);
  expect(handleSelect.mock.calls).toEqual([['Tehran', 3]]);
  await userEvent.click(screen.getByRole('button', { name: 'City Tehran' }));
  const selected = await screen.findAllByRole('option', { selected: true });
  // Only the second 'Tehran' may be marked. Looking its text up in the list would give 1 instead
  // of 3.
  expect(selected.map((option) => screen.getAllByRole('option').indexOf(option))).toEqual([3]);
});

test('a search finds what is shown, however it is spelled, and the keyboard chooses', async () => {
  const handleSelect = jest.fn();
  render(<SelectField items={items} searchable handleSelect={handleSelect} />, { wrapper });
  await userEvent.click(screen.getByRole('button'));
  // Typed with the Arabic kaf and a space inside, while the item has the Persian kaf and no space.
  await userEvent.type(await screen.findByRole('textbox'), 'كر مان');
  expect(screen.getAllByRole('option')).toHaveLength(1);
  fireEvent.keyDown(screen.getByRole('listbox'), { key: 'ArrowDown' });
  fireEvent.keyDown(screen.getByRole('listbox'), { key: 'Enter' });
  // 2 is the place in the whole list; among the matches the item stands at 0.
  expect(handleSelect).toHaveBeenCalledWith('کرمان', 2);
  await waitFor(() => expect(screen.queryByRole('listbox')).toBeNull());
});

// Index 9 lies past the four items, so a dash is shown. In the last case the text wins over the
// index, although useSelection by itself would take index 1 and give 'Tehran'.
test.each([
  [{ defaultValueByIndex: 1 }, 'Tehran'],
  [{ defaultValueByIndex: 9 }, '-'],
  [{ defaultValueByIndex: 1, defaultValue: 'SEARCH' }, 'Search'],
])('a read-only field given %j shows %s', (props, text) => {
  render(<SelectField items={items} disabled {...props} />, { wrapper });
  expect(screen.queryByRole('button')).toBeNull();
  expect(document.body.textContent).toBe(text);
});

test('switches and options tell their state and answer on the whole row', async () => {
  const change = jest.fn();
  render(
    <>
      <SwitchRow title="Active" value onValueChange={change} />
      <RadioButton label="Email" status="unchecked" onPress={change} />
    </>,
  );
  await userEvent.click(screen.getByText('Active'));
  await userEvent.click(screen.getByText('Email'));
  // The switch hands on the opposite of its value, here false for true; the radio button calls
  // back without arguments.
  expect(change.mock.calls).toEqual([[false], []]);
  // Still on after the tap, as the mock gives no new value back: the caller holds the state.
  screen.getByRole('switch', { name: 'Active', checked: true });
  screen.getByRole('radio', { name: 'Email', checked: false });
});

test('a colour is handed on only as a full code', async () => {
  const handleSelectColor = jest.fn();
  function Picker() {
    const [isOpen, setIsOpen] = useState(true);
    return (
      <ThemeColorPickerModal
        isModalVisible={isOpen}
        setIsModalVisible={setIsOpen}
        handleSelectColor={handleSelectColor}
      />
    );
  }
  render(<Picker />, { wrapper });
  const field = screen.getByLabelText('Colour code');
  const apply = screen.getByRole('button', { name: 'Apply' });
  expect(apply.getAttribute('aria-disabled')).toBe('true');
  for (const wrong of ['6ab13d', '#6a', '#6ab1', '#6ab13', '#6ab13g', '#6ab13d ']) {
    fireEvent.focus(field);
    fireEvent.change(field, { target: { value: wrong } });
    fireEvent.click(apply);
    expect([wrong, screen.queryByText(/Write the code/) !== null]).toEqual([wrong, true]);
  }
  expect(handleSelectColor).not.toHaveBeenCalled();
  fireEvent.focus(field);
  // Three digits are a full code too, and it is handed on as typed, neither lengthened nor put in
  // lower case.
  fireEvent.change(field, { target: { value: '#Fa0' } });
  fireEvent.click(apply);
  expect(handleSelectColor.mock.calls).toEqual([['#Fa0']]);
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});
