import { isProven, noteSignIn } from './proof';

test('a sign-in counts as long as the server takes it, but for less where the change has yet to be written', () => {
  jest.useFakeTimers();
  noteSignIn();
  const seen = [4, 8, 12].map(() => {
    jest.advanceTimersByTime(4 * 60_000);
    return [isProven(true), isProven()];
  });
  expect(seen).toEqual([
    [true, true],
    [true, false],
    [false, false],
  ]);
});
