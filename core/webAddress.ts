/** A web address as people type it, which may lack the scheme. */
export const withScheme = (text: string): string => (/^https?:\/\//i.test(text) ? text : `https://${text}`);
