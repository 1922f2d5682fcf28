/** The look of what explains the field above it: close to that, and three times as far from the next field. */
export const noteUnderField = { marginTop: 6, marginBottom: 8, marginHorizontal: 16, fontSize: 10 } as const;
