import type { AccountSide } from '@/core/stores/types';
import { figure, getStyledAmount, handleDate, type DocumentLanguage, type NumberLook } from './figures';
import { html, trusted, type Content, type Markup } from './html';
import { DIGIT_WIDTH, PAGE_WIDTH, styles } from './styles';

/*
 * What all documents of the reports share. A builder takes its inputs one by one and gives one text:
 *
 *   page(language, font, { name: business.name, title: labels.PROFIT_LOSS_REPORT }, amountTable({ … }))
 *
 * Names and descriptions come from `html` or as plain texts, which are escaped.
 */

/** A whole document. In print, the foot of each of its pages stays free below a thin rule. */
export const page = (language: DocumentLanguage, font: string, heading: Head, content: Content, look = ''): string =>
  `<!doctype html>${
    html`<html lang="${language.lang}" dir="${language.dir}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=${PAGE_WIDTH}" />
        <title>${heading.report && `${heading.report} - `}${heading.title}</title>
        <style>${trusted(styles(font, language))}</style>
      </head>
      <body class="${look}">
        <footer></footer>
        <table class="sheet" role="presentation">
          <thead>
            <tr>
              <td><div class="head-space"></div></td>
            </tr>
          </thead>
          <tbody>
            <tr>
              <td><div class="content">${head(heading)}${content}</div></td>
            </tr>
          </tbody>
          <tfoot>
            <tr>
              <td><div class="footer-space"></div></td>
            </tr>
          </tfoot>
        </table>
      </body>
    </html>`.text
  }`;

export interface Head {
  /** The business's name. */
  name: Content;
  title: string;
  /** Which report it is, where the title tells only a part of it. Files that are made of the document begin theirs with it. */
  report?: string;
  /** Above the name. */
  picture?: Content;
  /** The two ends of a line below the title. */
  start?: Content;
  end?: Content;
  /** Framed at its foot too, where no table joins it. */
  isClosed?: boolean;
  /** Below that line. */
  children?: Content;
}

/** The head of a document's first page. */
const head = ({ name, title, picture, start, end, isClosed, children }: Head): Markup =>
  html` <div class="head ${isClosed && 'closed'}">
    ${picture}
    <p class="name">${name}</p>
    <p>${title}</p>
    ${
      (start || end) &&
      html`<div class="line">
        <div>${start}</div>
        <div>${end}</div>
      </div>`
    }${children}
  </div>`;

/** From when till when a report reaches: without a start from the year's, without an end till today. */
export const dateRange = (
  labels: Record<'REPORT_DATE' | 'FINANCIAL_YEAR_START', string>,
  from: number | null | undefined,
  to: number | null | undefined,
  language: DocumentLanguage,
): Markup =>
  html`<p>
    ${labels.REPORT_DATE}: ${from ? handleDate(from, language) : labels.FINANCIAL_YEAR_START} -
    ${handleDate(to || Date.now(), language)}
  </p>`;

/** The text of a cell, and whether it is red. */
export interface AmountCell {
  text: string;
  isNegative?: boolean;
}

/** An amount as it is, without a mark. */
export const plainCell = (amount: number, look: NumberLook): AmountCell => ({ text: figure(amount, look) });

/** An amount that is in parentheses and red when it is below 0. */
export function markedCell(amount: number | null | undefined, look: NumberLook): AmountCell {
  const text = getStyledAmount(amount, look);
  return { text, isNegative: text.startsWith('(') };
}

const sides = ['DEBIT', 'CREDIT'] as const;

/** The two cells of a balance, which stands in the column of its side. */
export const balanceCells = (balance: number, side: AccountSide, look: NumberLook): AmountCell[] =>
  sides.map((column) => (side === column ? markedCell(balance, look) : { text: '0' }));

interface AmountRow {
  /** What the row is about: a cell for each of the first columns, or a single one across them in a total. */
  about: Content[];
  amounts: AmountCell[];
}

interface AmountColumn {
  title: Content;
  /** Tints the column. */
  side?: AccountSide;
}

interface AmountTable {
  /**
   * The first columns, each with its width in percent and a heading. Without a heading, the one before covers this
   * column too.
   */
  columns: { width: number; title?: Content }[];
  /** The columns of amounts share what is left of the width. */
  amounts: AmountColumn[];
  /** Headings over two columns of amounts each. */
  groups?: Content[];
  /** Rows that a page break keeps together, unless they are longer than a page. */
  parts: AmountRow[][];
  total?: AmountRow;
  /** Further rows below the total. */
  children?: Content;
}

/** A debit and a credit column, as often as there are groups of them. */
export const sideColumns = (labels: Record<AccountSide, string>, groups = 1): AmountColumn[] =>
  Array.from({ length: groups }, () => sides.map((side) => ({ title: labels[side], side }))).flat();

/** The width of an amount, relative to its font size. Digits are wider than separators. */
function widthOf(text: string): number {
  const separators = text.split(/[,.]/).length - 1;
  return (text.length - separators) * DIGIT_WIDTH + separators * 0.28;
}

/**
 * The font size at which the longest amount fits on one line, within readable limits. It follows the page's width, as
 * paper is wider than a phone. `share` is the column's part of the width, `space` the cell's padding.
 */
function sizeFor(texts: string[], share: number, space: number): string {
  const longest = Math.max(1, ...texts.map(widthOf)).toFixed(2);
  return `clamp(7px, ((max(100vw, ${PAGE_WIDTH}px) - 24px) * ${share.toFixed(4)} - ${space}px) / ${longest}, 14px)`;
}

/** Tables with more parts than this are shown bit by bit. */
const LONG = 200;
/** Rows that share a body of a table. */
const BODY = 50;

/**
 * The bodies of a table, which may be laid out one by one. A part of several rows has its own, which no page break cuts.
 * Others share theirs: at each frame a browser looks through all bodies of a long table.
 */
function bodiesOf(parts: AmountRow[][]): AmountRow[][][] {
  const bodies: AmountRow[][][] = [];
  for (const part of parts) {
    const last = bodies.at(-1);
    if (last && last.length < BODY && part.length === 1 && last[0].length === 1) last.push(part);
    else bodies.push([part]);
  }
  return bodies;
}

/** A table whose last columns are amounts. */
export function amountTable({ columns, amounts, groups = [], parts, total, children }: AmountTable): Markup {
  const widthFrom = (index: number, span = columns.length) =>
    columns.slice(index, index + span).reduce((sum, { width }) => sum + width, 0);
  const share = (100 - widthFrom(0)) / amounts.length;
  const texts = [...parts.flat(), total].flatMap((row) => row?.amounts.map(({ text }) => text) ?? []);
  const amountCells = (row: AmountRow) =>
    row.amounts.map(
      ({ text, isNegative }, index) =>
        html`<td class="amount ${amounts[index].side} ${isNegative && 'negative'}"><bdi>${text}</bdi></td>`,
    );
  const headings = columns.flatMap(({ title }, index) => {
    if (title === undefined) return [];
    const next = columns.findIndex((column, place) => place > index && column.title !== undefined);
    const span = (next < 0 ? columns.length : next) - index;
    const rows = groups.length > 0 ? 2 : 1;
    return html`<th scope="col" rowspan="${rows}" colspan="${span}" style="width: ${widthFrom(index, span)}%">
      ${title}
    </th>`;
  });
  const groupHeadings = groups.map((group) => html`<th scope="colgroup" colspan="2" class="group">${group}</th>`);
  const widths = columns.map(({ width }, index) => `; --column${index + 1}: ${width}%`).join('');
  return html`<table
    class="amounts ${parts.length > LONG && 'long'}"
    style="--size: ${sizeFor(texts, share / 100, 4)}${widths}"
  >
    <colgroup>
      ${columns.map(({ width }) => html`<col style="width: ${width}%" />`)}${amounts.map(() => html`<col style="width: ${share}%" />`)}
    </colgroup>
    <thead>
      <tr>
        ${headings}${groups.length > 0 && html`${groupHeadings}</tr><tr>`}${amounts.map(
          ({ title, side }) => html`<th scope="col" class="group ${side}">${title}</th>`,
        )}
      </tr>
    </thead>
    ${bodiesOf(parts).map(
      (body) =>
        html`<tbody class="block ${body.length === 1 && 'whole'}" style="--rows: ${body.flat().length}">
          ${body.map((rows) =>
            rows.map(
              (row, place) =>
                html`<tr class="${place === 0 && 'part'}">
                  ${row.about.map((cell) => html`<td>${cell}</td>`)}${amountCells(row)}
                </tr>`,
            ),
          )}
        </tbody>`,
    )}
    <tbody class="whole">
      ${
        total &&
        html`<tr class="total">
          <td colspan="${columns.length}" style="width: ${widthFrom(0)}%">${total.about}</td>
          ${amountCells(total)}
        </tr>`
      }${children}
    </tbody>
  </table>`;
}

interface RecordColumn<Row> {
  title: Content;
  /** What stands in a record's cell; nothing leaves it empty. */
  text: (row: Row) => string | undefined;
  /** Keeps to one line. */
  isAmount?: boolean;
}

/** A plain list of records, in columns of one width. Without any, its headings are left out too. */
export function recordTable<Row>(columns: RecordColumn<Row>[], rows: readonly Row[]): Content {
  if (rows.length === 0) return null;
  const cells = rows.map((row) => columns.map(({ text, isAmount }) => ({ text: text(row), isAmount })));
  const amounts = cells.flat().flatMap(({ text = '', isAmount }) => (isAmount ? text : []));
  return html`<table class="list" style="--size: ${sizeFor(amounts, 1 / columns.length, 9)}">
    <thead>
      <tr>
        ${columns.map(({ title }) => html`<th scope="col">${title}</th>`)}
      </tr>
    </thead>
    <tbody>
      ${cells.map(
        (row) =>
          html`<tr>
            ${row.map(({ text, isAmount }) => html`<td class="${isAmount && 'amount'}"><bdi>${text}</bdi></td>`)}
          </tr>`,
      )}
    </tbody>
  </table>`;
}
