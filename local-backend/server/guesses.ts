import { DAY, MINUTE, now } from './clock';
import { collection } from './records';
import { refuse, refuseButKeep, type RefusalMessage } from './refusal';

/** The wrong passwords in a row for one account, or the wrong data of one card. */
interface Guesses {
  /** Whose they are. */
  _id: string;
  wrong: number;
  /** Until then no password is looked at. */
  waitsUntil: number;
}

const FREE_TRIES = 5;
const LONGEST_WAIT = 15 * MINUTE;

const guesses = collection<Guesses>('guesses');

interface Messages {
  isWrong: RefusalMessage;
  mustWait: RefusalMessage;
}

const ofPassword: Messages = { isWrong: 'SERVER_WRONG_PASSWORD', mustWait: 'SERVER_TOO_MANY_WRONG_PASSWORDS' };

type Guessed = 'account' | 'bank' | 'card' | 'second PIN';

/** Forgets the wrong tries at a password that has been replaced: its owner would have to wait with the new one. */
export const forgetGuesses = (what: Guessed, whose: string) =>
  guesses.remove(({ _id }) => _id.startsWith(JSON.stringify([what, whose]).slice(0, -1)));

/**
 * Refuses a wrong password, or whatever else can be guessed. After some in a row, the next one has to wait, first for a
 * minute, then longer each time. They are counted by what is guessed, and whose it is.
 */
export function checkGuess(
  whose: readonly [Guessed, ...string[]],
  isRight: () => boolean,
  { isWrong, mustWait } = ofPassword,
) {
  guesses.remove(({ waitsUntil }) => waitsUntil < now() - DAY);
  // One text of them all could also be typed as somebody's address.
  const _id = JSON.stringify(whose);
  const { wrong = 0, waitsUntil = 0 } = guesses.get(_id) ?? {};
  // A longer wait is left from before the clock was set back.
  if (waitsUntil > now() && waitsUntil <= now() + LONGEST_WAIT) refuse(mustWait);
  if (isRight()) {
    guesses.remove({ _id });
    return;
  }
  const wait = wrong + 1 < FREE_TRIES ? 0 : Math.min(MINUTE * 2 ** (wrong + 1 - FREE_TRIES), LONGEST_WAIT);
  guesses.put({ _id, wrong: wrong + 1, waitsUntil: now() + wait });
  refuseButKeep(isWrong);
}
