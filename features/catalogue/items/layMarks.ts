/** The marks as the user left them, over what a colleague has added or taken out since the list was opened. */
export const layMarks = (newest: readonly string[], opened: readonly string[], marked: readonly string[]): string[] => [
  ...marked.filter((id) => newest.includes(id) || !opened.includes(id)),
  ...newest.filter((id) => !opened.includes(id) && !marked.includes(id)),
];
