/** Rows of a table that are laid out at once. */
const ROWS_AT_ONCE = 40;

const isInnermost = (table: HTMLTableElement) => !table.querySelector('table');

/** What a table can be taken apart into: its bodies, which may hold rows that belong together, or the rows of its only one. */
const partsOf = ({ tBodies }: HTMLTableElement): HTMLElement[] =>
  tBodies.length > 1 ? [...tBodies] : [...(tBodies[0]?.rows ?? [])];

/** Where the rest of a table goes on: a thing that may stand between rows and takes no room. */
const MARK = 'template[data-rest]';

/**
 * A document whose long tables come bit by bit, since a browser needs seconds for thousands of rows, in which it answers
 * nobody. Once a frame has loaded `html`, `begin` takes the frame's document.
 */
export function paperRoll(source: string) {
  const whole = new DOMParser().parseFromString(source, 'text/html');
  const tables = [...whole.querySelectorAll('table')].filter(isInnermost);
  const rests = tables.map((table) => partsOf(table).slice(ROWS_AT_ONCE)).filter(({ length }) => length > ROWS_AT_ONCE);
  const count = rests.reduce((sum, rest) => sum + rest.length, 0);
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
      const next = rests[0].splice(0, ROWS_AT_ONCE);
      comes += next.length;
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
