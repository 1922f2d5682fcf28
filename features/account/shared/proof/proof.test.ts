/*
 * Moves a faked clock past the limits of `noteSignIn` and asks `isProven` for changes sent at once
 * and for ones still to be written. The last test feeds the server's time in through
 * `readServerClock`.
 */
import { readServerClock } from '@/core/serverClock';
import { isProven, noteSignIn } from './proof';

test('a sign-in counts as long as the server takes it, but for less where the change has yet to be written', () => {
  jest.useFakeTimers();
  noteSignIn();
  const seen = [4, 8, 12].map(() => {
    jest.advanceTimersByTime(4 * 60_000);
    return [isProven(true), isProven()];
  });
  // Minutes 4, 8 and 12 against limits of nine and five: 8 passes the first alone.
  expect(seen).toEqual([
    [true, true],
    [true, false],
    [false, false],
  ]);
});

test('whoever has just signed up sets up a business without another proof, unless they begin what isn’t written yet', () => {
  jest.useFakeTimers();
  noteSignIn({ createDate: Date.now() });
  jest.advanceTimersByTime(50 * 60_000);
  expect([isProven(true), isProven()]).toEqual([true, false]);
  // Sixty minutes after `createDate`, past the 59 that a sign-up holds.
  jest.advanceTimersByTime(10 * 60_000);
  expect(isProven(true)).toBe(false);
});

test('a phone whose clock is put right meanwhile still asks as soon as the server does', () => {
  jest.useFakeTimers({ now: Date.UTC(2026, 0, 1, 12) });
  noteSignIn();
  jest.setSystemTime(Date.UTC(2026, 0, 1, 10));
  const answerAt = (minute: number) =>
    readServerClock(
      new Response(null, { headers: { Date: new Date(Date.UTC(2026, 0, 1, 12, minute)).toUTCString() } }),
    );
  answerAt(4);
  expect(isProven()).toBe(true);
  answerAt(10);
  expect(isProven(true)).toBe(false);
});
