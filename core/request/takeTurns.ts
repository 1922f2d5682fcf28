import { whenSessionEnds } from './session';

/**
 * Runs what it is given one after the other, in the order of asking; what is about different things doesn't wait for each
 * other. One that fails doesn't hold up the next.
 */
export function takeTurns() {
  const last = new Map<number | undefined, Promise<unknown>>();
  whenSessionEnds(() => last.clear());
  return <T>(action: () => Promise<T>, about?: number): Promise<T> => {
    const result = (last.get(about) ?? Promise.resolve()).then(action);
    last.set(
      about,
      result.catch(() => undefined),
    );
    return result;
  };
}
