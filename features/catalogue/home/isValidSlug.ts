/** Whether a text can be the end of a page's address. */
export const isValidSlug = (text: string): boolean => /^[a-z0-9-]{4,}$/.test(text);
