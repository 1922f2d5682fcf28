import { createElement, type ContextType, type ReactNode } from 'react';
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';

const { useSettled } = jest.requireActual<typeof import('./useSettled')>('./useSettled');

test('each step takes presses only after the second half of a double press', () => {
  jest.useFakeTimers();
  const listeners: Record<string, () => void> = {};
  let isFocused = true;
  const navigation = {
    isFocused: () => isFocused,
    addListener: (event: string, listener: () => void) => {
      listeners[event] = listener;
      return () => undefined;
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const wrapper = ({ children }: { children: ReactNode }) =>
    createElement(NavigationContext, { value: navigation }, children);
  const { result, rerender } = renderHook(useSettled, { initialProps: 2, wrapper });
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  wait(300);
  expect(result.current).toBe(false);
  wait(200);
  expect(result.current).toBe(true);
  rerender(3);
  expect(result.current).toBe(false);
  wait(500);
  expect(result.current).toBe(true);
  // Another step was opened over this one, and leads back.
  act(() => listeners.blur());
  wait(500);
  act(() => listeners.focus());
  wait(300);
  expect(result.current).toBe(false);
  wait(200);
  expect(result.current).toBe(true);
  // A step may be drawn before it is shown.
  isFocused = false;
  rerender(4);
  wait(500);
  expect(result.current).toBe(false);
  act(() => listeners.focus());
  wait(500);
  expect(result.current).toBe(true);
  jest.useRealTimers();
});
