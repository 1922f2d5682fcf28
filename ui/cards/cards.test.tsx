/*
 * Renders components to the DOM and checks the direction `GreyRow` picks, who controls a
 * `CollapsibleSection`, and how long a `Tooltip` hint stays. The first test runs a table of cases
 * through one body; the other two are sequences in which later steps build on the state left by
 * earlier ones.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { AppText } from '@/ui/text/AppText';
import { Tooltip } from '@/ui/text/Tooltip';
import { CollapsibleSection } from './CollapsibleSection';
import { GreyRow } from './GreyRow';

// The threshold is 25, so the first two cases stand on either side of it.
test.each([
  ['a title of the threshold', 'x'.repeat(25), {}, 'row'],
  ['a longer title', 'x'.repeat(26), {}, 'column'],
  ['a longer title in a row', 'x'.repeat(26), { layout: 'row' }, 'row'],
  ['a short title in a column', 'x', { layout: 'column' }, 'column'],
  ['a title that is no text', <AppText key="title">{'x'.repeat(26)}</AppText>, {}, 'row'],
] as const)('the value of a grey row with %s', (_, title, layout, direction) => {
  const { container } = render(<GreyRow title={title} value="value" longTitleThreshold={25} {...layout} />);
  expect(getComputedStyle(container.firstElementChild as Element).flexDirection).toBe(direction);
});

const content = <AppText>content</AppText>;

test('a section opens by itself, by its owner, or not at all', () => {
  const onToggle = jest.fn();
  const { rerender } = render(<CollapsibleSection title="Filter">{content}</CollapsibleSection>);
  const press = () => fireEvent.click(screen.getByRole('button', { name: 'Filter' }));
  press();
  expect(screen.queryByText('content')).not.toBeNull();
  // The section's own state is open by now, so finding it closed later shows that `isExpanded` has
  // taken over.
  rerender(
    <CollapsibleSection title="Filter" isExpanded={false} onToggle={onToggle}>
      {content}
    </CollapsibleSection>,
  );
  press();
  expect(onToggle).toHaveBeenCalledWith(true);
  expect(screen.queryByText('content')).toBeNull();
  rerender(
    <CollapsibleSection title="Filter" isExpanded={false} onToggle={onToggle} disabled>
      {content}
    </CollapsibleSection>,
  );
  press();
  // Still the one call from before: the mock is not cleared, and the disabled press must add none.
  expect(onToggle).toHaveBeenCalledTimes(1);
});

test('a second tap does not keep a hint longer', () => {
  jest.useFakeTimers();
  render(
    <Tooltip message="hint">
      <AppText>?</AppText>
    </Tooltip>,
  );
  const tap = () => fireEvent.click(screen.getByRole('button'));
  tap();
  act(() => jest.advanceTimersByTime(1500));
  tap();
  expect(screen.queryByText('hint')).not.toBeNull();
  // This makes 2500 ms since the first tap but only 1000 since the second, and the hint has to be
  // gone.
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('hint')).toBeNull();
  jest.useRealTimers();
});
