import { joinLetters } from './persianForms';

/*
 * The signs with which a PDF file writes texts. PDF readers find the order of Persian letters from their places on the page,
 * so each sign has to stand for exactly one letter. Some signs need codes of their own for that, which lie in Unicode's
 * private area.
 */

interface Drawing {
  /** Its number in the font. */
  glyph: number;
  /** How far it reaches, in thousandths of the font's size. */
  width: number;
}

export interface PdfSign extends Drawing {
  /** What readers search and copy. */
  text: string;
}

const opposites = new Map(
  ['()', '[]', '<>', '«»'].flatMap(([open, close]) => [
    [open, close],
    [close, open],
  ]),
);
/**
 * The code of a bracket in a text from right to left, where it is drawn as its opposite. Chrome's reader turns brackets
 * around when copying such a text, whoever wrote the file; other readers don't.
 */
const turned = (bracket: string) => 0xe000 + bracket.charCodeAt(0);

/** Drawings of two letters, such as "لا". They stand for the second letter, and an empty sign before them for the first. */
const PAIRS = [0xfef5, 0xfefc];
const isPair = (code: number) => code >= PAIRS[0] && code <= PAIRS[1];
const firstOf = (pair: number) => pair - 0x1000;

/** The codes of a word in joined letters, in reading order. */
export const lettersOf = (word: string): number[] =>
  joinLetters(word).flatMap((code) => (isPair(code) ? [firstOf(code), code] : code));

/** The codes of a number, a word in Latin letters, or a single sign. */
export const signsOf = (run: string, isReadLeftwards: () => boolean): number[] =>
  opposites.has(run) && isReadLeftwards() ? [turned(run)] : Array.from(run, (sign) => sign.charCodeAt(0));

/** All that can be written with the drawings of a font. */
export function withOwnSigns(drawings: ReadonlyMap<number, Drawing>): Map<number, PdfSign> {
  const signs = new Map<number, PdfSign>();
  for (const [code, drawing] of drawings) {
    const sign = String.fromCharCode(code);
    // Forms of joined letters stand for the letters themselves.
    const letters = code >= 0xfb50 ? sign.normalize('NFKC') : sign;
    const half = { ...drawing, width: drawing.width / 2 };
    if (isPair(code)) {
      signs.set(firstOf(code), { ...half, glyph: drawings.get(0x20)!.glyph, text: letters[0] });
      signs.set(code, { ...half, text: letters[1] });
    } else signs.set(code, { ...drawing, text: letters.length === 1 ? letters : sign });
  }
  for (const [bracket, opposite] of opposites) {
    const drawing = drawings.get(opposite.charCodeAt(0));
    if (drawing) signs.set(turned(bracket), { ...drawing, text: bracket });
  }
  return signs;
}
