const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** A field that was filled in and emptied again holds one of these where it began with another. */
const isNothing = (value: unknown) => !value || value === '0';

/** Whether a form holds something else than it began with. A choice taken back and made again stands last in its list. */
export function hasChanged(form: unknown, initial: unknown): boolean {
  if (form === initial || (isNothing(form) && isNothing(initial))) return false;
  if (Array.isArray(form) && Array.isArray(initial)) {
    const left = [...initial];
    return form.length !== left.length || form.some((entry) => !take(left, entry));
  }
  const hasParts = [form, initial].every((value) => isRecord(value) || isNothing(value));
  // What began as a number is typed as a text.
  if (!hasParts) return String(form) !== String(initial);
  const [now, before] = [form || {}, initial || {}] as Record<string, unknown>[];
  return Object.keys({ ...before, ...now }).some((key) => hasChanged(now[key], before[key]));
}

/** Takes the same entry out of the list, and tells whether there was one. */
function take(list: unknown[], entry: unknown): boolean {
  const place = list.findIndex((other) => !hasChanged(entry, other));
  if (place !== -1) list.splice(place, 1);
  return place !== -1;
}
