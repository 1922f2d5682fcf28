import { takeTurns } from './takeTurns';

const inTurn = takeTurns();

/**
 * Saves a form that may be a draft, which its `uniqueId` tells. The saves of one draft wait for each other: a form that
 * the user has left may still be saving, and the next save has to find the record that this one creates.
 */
export const saveInTurn = <T>(uniqueId: number | undefined, save: () => Promise<T>): Promise<T> =>
  uniqueId === undefined ? save() : inTurn(save, uniqueId);
