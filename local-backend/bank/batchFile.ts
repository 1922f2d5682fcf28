import type { BatchKind } from '@/api/bankTransfers';
import { getTranslationFile, type TextKey } from '@/core/texts/tables';
import { refuse, Refusal } from '@/local-backend/server/refusal';
import { convertPersianToEnglishDigits } from '@/ui/text/digits';
import { readWrittenAmount } from '@/ui/text/writtenAmount';

/** One transfer of a group: an IBAN or a deposit's number, and rials. */
export interface BatchRow {
  to: string;
  amount: number;
}

/** Each is a line of the bank's books, and nobody else is served meanwhile. */
export const MOST_TRANSFERS = 10_000;

/** Runs the action for a row. A refusal also names the row, in the user's language. */
export function inRow<R>(place: TextKey, row: number, language: string, action: () => R): R {
  try {
    return action();
  } catch (error) {
    if (!(error instanceof Refusal) || typeof error.reason !== 'string') throw error;
    const texts = getTranslationFile(language || 'fa');
    return refuse(`${texts[place]} ${row}: ${texts[error.reason] ?? error.reason}`);
  }
}

/** The cells of a line. A separator inside quotation marks doesn't count. */
function cellsOf(line: string): string[] {
  const separator = line.includes(';') ? ';' : ',';
  const cells = line
    // Read once: a file without line breaks, such as one that was chosen by mistake, may have a million separators.
    .replaceAll(/"[^"]*"|[;,]/g, (part) => (part === separator ? '\n' : part))
    .split('\n')
    .map((cell) => convertPersianToEnglishDigits(cell.replaceAll('"', '').trim()));
  while (cells.at(-1) === '') cells.pop();
  return cells;
}

function readRow(kind: BatchKind, cells: string[]): BatchRow {
  if (cells.length !== 2) refuse('SERVER_BATCH_TWO_COLUMNS');
  const [number, typed] = cells;
  const amount = readWrittenAmount(typed);
  if (!/^\d+$/.test(amount) || !Number(amount)) refuse('SERVER_AMOUNT_WRONG');
  const to = kind === 'paya' ? `IR${number.replaceAll(/^IR|[\s-]/gi, '')}` : number;
  return { to, amount: Number(amount) };
}

/**
 * The transfers of a CSV file: two columns, a heading or none. `check` refuses a destination that can't be paid. The first
 * fault is named with its line, and then there are none.
 */
export function readBatchFile(
  kind: BatchKind,
  content: Buffer,
  language: string,
  check: (row: BatchRow) => void,
): BatchRow[] {
  const lines = content
    .toString('utf8')
    .replace(/^\uFEFF/, '')
    .split(/\r\n|\r|\n/);
  const first = lines.findIndex((line) => cellsOf(line).length);
  const rows: BatchRow[] = [];
  for (const [index, line] of lines.entries()) {
    const cells = cellsOf(line);
    const isHeading = index === first && !cells.some((cell) => /\d/.test(cell));
    if (!cells.length || isHeading) continue;
    inRow('SERVER_BATCH_LINE', index + 1, language, () => {
      if (rows.length === MOST_TRANSFERS) refuse('FILE_TOO_LARGE', 413);
      const row = readRow(kind, cells);
      check(row);
      rows.push(row);
    });
  }
  return rows.length ? rows : refuse('SERVER_BATCH_FILE_EMPTY');
}
