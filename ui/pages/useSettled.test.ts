import { act, renderHook } from '@testing-library/react';

const { useSettled } = jest.requireActual<typeof import('./useSettled')>('./useSettled');

test('each step takes presses only after the second half of a double press', () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(useSettled, { initialProps: 2 });
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  wait(300);
  expect(result.current).toBe(false);
  wait(200);
  expect(result.current).toBe(true);
  rerender(3);
  expect(result.current).toBe(false);
  wait(500);
  expect(result.current).toBe(true);
  jest.useRealTimers();
});
