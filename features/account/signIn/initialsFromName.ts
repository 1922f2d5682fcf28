/** Two letters that stand for a person without a picture. Persian letters are kept from joining into a word. */
export function initialsFromName(fullname: string): string {
  const [first, second] = fullname.trim().split(/\s+/);
  const letters = second ? [first, second].map((word) => Array.from(word)[0]) : Array.from(first).slice(0, 2);
  return letters.join('\u200c').toUpperCase();
}
