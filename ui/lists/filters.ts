/** The keys whose values differ from the defaults. Lists are compared by identity. */
function changedKeys<T extends object>(filters: T, defaults: object): (keyof T & string)[] {
  const standard = defaults as Partial<T>;
  return (Object.keys(filters) as (keyof T & string)[]).filter((key) => filters[key] !== standard[key]);
}

/** The changed filters as further pairs of a request's query, such as "&status=PAID&page=2". */
export function createFilterString(filters: object, defaults: object): string {
  const values = filters as Record<string, unknown>;
  return changedKeys(values, defaults)
    .map((key) => `&${key}=${encodeURIComponent(String(values[key]))}`)
    .join('');
}

/** The changed filters, one for each chip of a list screen. */
export function createArrFromObjDiff<T extends object>(
  filters: T,
  defaults: object,
): { label: keyof T & string; value: T[keyof T & string] }[] {
  return changedKeys(filters, defaults).map((key) => ({ label: key, value: filters[key] }));
}

/** How many keys differ between two records; a key that only one of them has always counts. */
export function countDifferentKeys(first: object, second: object): number {
  const [one, other] = [first, second] as Record<string, unknown>[];
  const keys = new Set([...Object.keys(one), ...Object.keys(other)]);
  return [...keys].filter((key) => !(key in one && key in other) || one[key] !== other[key]).length;
}

export function hasNonEmptyProperty(record: object | null | undefined): boolean {
  return Object.values(record ?? {}).some(Boolean);
}
