import { whenSessionEnds } from './session';

/** Runs what it is given one after the other, in the order of asking. One that fails doesn't hold up the next. */
export function takeTurns() {
  let last: Promise<unknown> = Promise.resolve();
  whenSessionEnds(() => (last = Promise.resolve()));
  return <T>(action: () => Promise<T>): Promise<T> => {
    const result = last.then(action);
    last = result.catch(() => undefined);
    return result;
  };
}
