import { act, render } from '@testing-library/react';
import { preferencesStore } from '@/core/stores/preferences';
import { AppIcon } from './AppIcon';
import { SvgIcon } from './SvgIcon';

const WHITE = '#ffffff';
const BLACK = '#242424';
const inkOf = (container: HTMLElement) => container.querySelector('path')?.getAttribute('stroke');

test.each([
  ['the theme', {}, BLACK, WHITE],
  ['a colour that is no choice', { color: '#E44E4E' }, BLACK, WHITE],
  ['isWhite', { isWhite: true }, WHITE, WHITE],
  ['black', { color: 'black' }, BLACK, BLACK],
  ['isReverse', { isReverse: true }, WHITE, BLACK],
])('%s decides the ink', (_, choice, light, dark) => {
  const { container } = render(<SvgIcon name="invoice" size={24} {...choice} />);
  expect(inkOf(container)).toBe(light);
  act(() => preferencesStore.updateIsDarkmode('dark'));
  expect(inkOf(container)).toBe(dark);
  act(() => preferencesStore.updateIsDarkmode('light'));
});

test("the page's own colour asks for the contrasting ink, and an icon with an ink of its own keeps it", () => {
  const { container, rerender } = render(<SvgIcon name="check" color={preferencesStore.NEWCOLORS.major} />);
  expect(inkOf(container)).toBe(WHITE);
  rerender(<AppIcon name="edit-circle-black" isWhite />);
  expect(inkOf(container)).toBe('#000000');
});

test('the two tables: only the wider one knows "check-box-checked"', () => {
  const name: string = 'check-box-checked';
  const { container, rerender } = render(<SvgIcon name={name} size={20} />);
  expect(container.querySelector('svg')).toBeNull();
  rerender(<AppIcon name={name} size={20} />);
  expect(container.querySelector('svg')).not.toBeNull();
});
