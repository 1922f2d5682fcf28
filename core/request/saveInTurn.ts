import { takeTurns } from './takeTurns';

const inTurn = takeTurns();

/**
 * Saves a form that may be a draft, which its `uniqueId` tells. The saves of one draft wait for each other: a form that
 * was left may still be at it, and the next one can't find a record that is only being made.
 */
export const saveInTurn = <T>(uniqueId: number | undefined, save: () => Promise<T>): Promise<T> =>
  uniqueId === undefined ? save() : inTurn(save, uniqueId);
