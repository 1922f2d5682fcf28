const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** A form that was filled in and emptied again holds one of these where it began with another. */
const isNothing = (value: unknown) => value === undefined || value === null || value === '' || value === false;

/** Whether a form holds something else than it began with. */
export function hasChanged(form: unknown, initial: unknown): boolean {
  if (form === initial || (isNothing(form) && isNothing(initial))) return false;
  const hasParts = [form, initial].every((value) => isRecord(value) || isNothing(value));
  if (!hasParts) return true;
  const [now, before] = [form ?? {}, initial ?? {}] as Record<string, unknown>[];
  return Object.keys({ ...before, ...now }).some((key) => hasChanged(now[key], before[key]));
}
