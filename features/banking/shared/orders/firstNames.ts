const SHOWN = 3;

/** The first of many names, and how many more there are. */
export function firstNames(names: readonly string[]): string {
  const rest = names.length - SHOWN;
  return names.slice(0, SHOWN).join(', ') + (rest > 0 ? ` +${rest}` : '');
}
