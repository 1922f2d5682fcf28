/**
 * A text without the signs that XML forbids: no program reads a spreadsheet with one of them, and no browser draws a PDF or a
 * picture. Some come along when a text is copied, such as from a line that was broken by hand in Word.
 */
export const legible = (text: string): string =>
  // oxlint-disable-next-line no-control-regex
  text.replaceAll(/[\0-\x08\x0b\x0c\x0e-\x1f\ufffe\uffff\ud800-\udfff]/gu, ' ');
