/** The first letter of a name, in capitals, for a badge without a picture. */
export const initialOf = (name = ''): string | undefined => Array.from(name)[0]?.toUpperCase();
