import { compareStructural } from 'mobx';

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * The newest record with the user's changes over it, which are the differences between what a form was loaded with and
 * what it holds now. Whoever writes a record back whole reads it again first and sends this, so that what a colleague
 * changed meanwhile stays. Records inside are gone through in the same way; a changed list replaces the newest one.
 */
export function layChanges<T extends object>(newest: T, loaded: T, edited: T): T {
  const result = { ...newest };
  for (const field of Object.keys({ ...loaded, ...edited }) as (keyof T)[]) {
    const [now, before, after] = [newest[field], loaded[field], edited[field]];
    if (compareStructural(before, after)) continue;
    result[field] = isRecord(now) && isRecord(before) && isRecord(after) ? layChanges(now, before, after) : after;
  }
  return result;
}
