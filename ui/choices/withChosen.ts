/**
 * What a filter can be set to, with what it is set to now, whose record may be gone since: without it the filter would
 * read as "all", and hide rows all the same.
 */
export const withChosen = (ids: readonly string[], chosen: string): readonly string[] =>
  chosen && !ids.includes(chosen) ? [...ids, chosen] : ids;
