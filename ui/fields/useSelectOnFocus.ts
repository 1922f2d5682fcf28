/** Android's own input selects its text when it takes the focus. */
export const useSelectOnFocus = (_input: unknown, _isWanted: boolean | undefined) => {};
