/**
 * The stored record with every value of the fetched one that is not empty laid over it. Missing, null and the
 * empty text are empty; 0 and false are values.
 */
export function replaceNonEmptyValues<T extends object>(fetched: Partial<T>, current: T): T {
  const values = Object.entries(fetched).filter(([, value]) => value !== undefined && value !== null && value !== '');
  return { ...current, ...Object.fromEntries(values) };
}
