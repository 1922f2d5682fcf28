/** Android's own input keeps its caret, and its number keyboards put no text together. */
export const useTyping = (_input: unknown, value: string, _separator?: string) => ({
  shown: value,
  follow: (_typed: string) => {},
});
