import type { Pause } from '@/core/pause';

/** Rows of a table that are laid out at once. */
const ROWS_AT_ONCE = 40;
/** The number of letters that are read before the app answers again. */
const LETTERS_AT_ONCE = 200_000;

/** Parses a document without showing it or running its scripts. */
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

/**
 * The parts in which a table is shown: its bodies, which may hold rows that belong together, or the rows of its only
 * body.
 */
const partsOf = ({ tBodies }: HTMLTableElement): HTMLElement[] =>
  tBodies.length > 1 ? [...tBodies] : [...(tBodies[0]?.rows ?? [])];

const rowsIn = (part: HTMLElement) => (part.tagName === 'TR' ? 1 : part.children.length);
const countRows = (parts: HTMLElement[]) => parts.reduce((sum, part) => sum + rowsIn(part), 0);

/** Removes the next parts from the list, as many as are laid out at once. */
function takeNext(parts: HTMLElement[]): HTMLElement[] {
  let count = 0;
  for (let rows = 0; rows < ROWS_AT_ONCE && count < parts.length; count += 1) rows += rowsIn(parts[count]);
  return parts.splice(0, count);
}

/** Marks where the rest of a table will follow. A template may stand between rows and takes no room. */
const MARK = 'template[data-rest]';

/**
 * A document whose long tables are laid out bit by bit, as thousands of rows at once would block the page for seconds.
 * Call `begin` with the frame's document once the frame has loaded `html`.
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
  /** The parts of the current table that are laid out so far. */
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
    /** The share of the rows that are laid out, from 0 to 1. */
    share: () => (count === 0 ? 1 : comes / count),
    /** The height above which the layout won't change any more. */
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
    /** Removes the rows above a height, and returns where that height lies afterwards. */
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
