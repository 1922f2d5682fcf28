import { whenIdle } from './whenIdle';

test('work waits as long as the page is busy, yet not for ever', () => {
  jest.useFakeTimers();
  let look: IdleRequestCallback = () => undefined;
  globalThis.requestIdleCallback = (callback) => {
    look = callback;
    return 1;
  };
  const restFor = (milliseconds: number) => look({ timeRemaining: () => milliseconds, didTimeout: false });
  const work = jest.fn();

  whenIdle(work);
  restFor(5);
  expect(work).not.toHaveBeenCalled();
  restFor(40);
  expect(work).toHaveBeenCalledTimes(1);

  whenIdle(work);
  jest.advanceTimersByTime(60_000);
  restFor(5);
  expect(work).toHaveBeenCalledTimes(2);
});
