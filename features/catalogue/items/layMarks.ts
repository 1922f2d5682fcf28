/** Lays the user's marks over the newest list, which a colleague may have changed since it was opened. */
export const layMarks = (newest: readonly string[], opened: readonly string[], marked: readonly string[]): string[] => [
  ...marked.filter((id) => newest.includes(id) || !opened.includes(id)),
  ...newest.filter((id) => !opened.includes(id) && !marked.includes(id)),
];
