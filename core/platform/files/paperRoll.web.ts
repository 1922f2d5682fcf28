import type { Pause } from '@/core/pause';

/** Rows of a table that are laid out at once. */
const ROWS_AT_ONCE = 40;
/** So many letters are read before the app answers again. */
const LETTERS_AT_ONCE = 200_000;

/** A document that isn't shown and runs nothing. */
async function read(source: string, pause: Pause): Promise<Document> {
  const page = document.implementation.createHTMLDocument();
  page.open();
  for (let from = 0; from < source.length; from += LETTERS_AT_ONCE) {
    page.write(source.slice(from, from + LETTERS_AT_ONCE));
    await pause(0);
  }
  page.close();
  return page;
}

const isInnermost = (table: HTMLTableElement) => !table.querySelector('table');

/** What a table can be taken apart into: its bodies, which may hold rows that belong together, or the rows of its only one. */
const partsOf = ({ tBodies }: HTMLTableElement): HTMLElement[] =>
  tBodies.length > 1 ? [...tBodies] : [...(tBodies[0]?.rows ?? [])];

const rowsIn = (part: HTMLElement) => (part.tagName === 'TR' ? 1 : part.children.length);
const countRows = (parts: HTMLElement[]) => parts.reduce((sum, part) => sum + rowsIn(part), 0);

/** Takes as many parts from the beginning as are laid out at once. */
function takeNext(parts: HTMLElement[]): HTMLElement[] {
  let count = 0;
  for (let rows = 0; rows < ROWS_AT_ONCE && count < parts.length; count += 1) rows += rowsIn(parts[count]);
  return parts.splice(0, count);
}

/** Where the rest of a table goes on: a thing that may stand between rows and takes no room. */
const MARK = 'template[data-rest]';

/**
 * A document whose long tables come bit by bit, since a browser needs seconds for thousands of rows, in which it answers
 * nobody. Once a frame has loaded `html`, `begin` takes the frame's document.
 */
export async function paperRoll(source: string, pause: Pause) {
  const whole = await read(source, pause);
  const tables = [...whole.querySelectorAll('table')].filter(isInnermost).map(partsOf);
  for (const parts of tables) takeNext(parts);
  const rests = tables.filter((rest) => countRows(rest) > ROWS_AT_ONCE);
  const count = countRows(rests.flat());
  for (const rest of rests) {
    const mark = whole.createElement('template');
    mark.dataset.rest = '';
    rest[0].before(mark);
    for (const part of rest) part.remove();
  }

  let marks: Element[] = [];
  let comes = 0;
  /** What has been laid out of the table that is being unrolled. */
  function laid(): Element[] {
    const last = marks.at(0)?.previousElementSibling;
    return last ? [...last.parentElement!.children].filter(({ tagName }) => tagName === last.tagName) : [];
  }
  return {
    html: count === 0 ? source : whole.documentElement.outerHTML,
    isLong: count > 0,
    begin(page: Document) {
      marks = [...page.querySelectorAll(MARK)];
    },
    /** How much of it has been laid out. */
    share: () => (count === 0 ? 1 : comes / count),
    /** Above this height the document stands as it will stay. */
    knownUntil: () => laid().at(-1)?.getBoundingClientRect().bottom ?? Infinity,
    /** Lays out the next rows. */
    unroll() {
      const [mark] = marks;
      const next = takeNext(rests[0]);
      comes += countRows(next);
      mark.before(...next);
      if (rests[0].length > 0) return;
      mark.remove();
      marks.shift();
      rests.shift();
    },
    /** Takes away the rows that lie above a height, and gives the height at which what was there lies now. */
    cutOff(height: number): number {
      const parts = laid();
      const kept = parts.findIndex((part) => part.getBoundingClientRect().bottom > height);
      if (kept < 1) return height;
      const offset = height - parts[kept].getBoundingClientRect().top;
      for (const part of parts.slice(0, kept)) part.remove();
      return parts[kept].getBoundingClientRect().top + offset;
    },
  };
}
