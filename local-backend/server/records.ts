import { randomBytes } from 'node:crypto';
import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

/**
 * What the backend keeps: plain lists of records, which the routes read and change in place, and a few single
 * records. All of it is written to disk soon after a request, so that sample data survives a restart.
 */
const kept = new Map<string, object>();

/** A list of records that is kept under this name. */
export function collection<Row extends object>(name: string): Row[] {
  const rows: Row[] = [];
  kept.set(name, rows);
  return rows;
}

/** A single record that is kept under this name. */
export function singleRecord<Value extends object>(name: string, initial: () => Value): Value {
  const value = initial();
  kept.set(name, value);
  return value;
}

export const newId = () => randomBytes(12).toString('hex');

export function removeWhere<Row>(rows: Row[], matches: (row: Row) => boolean): Row[] {
  const removed = rows.filter(matches);
  replaceContent(
    rows,
    rows.filter((row) => !removed.includes(row)),
  );
  return removed;
}

/** Puts the content of one list or record into another, which stays the same object. */
export function replaceContent(target: object, content: object) {
  if (Array.isArray(target)) target.length = 0;
  else for (const key of Object.keys(target)) delete (target as Record<string, unknown>)[key];
  Object.assign(target, content);
}

/** Removes whatever belongs to a business. */
export function removeRecordsOf(companyId: string) {
  for (const rows of kept.values()) {
    if (Array.isArray(rows)) removeWhere(rows as { companyId?: string }[], (row) => row.companyId === companyId);
  }
}

export function emptyCollections() {
  for (const content of kept.values()) if (Array.isArray(content)) content.length = 0;
}

const SAVE_DELAY_MS = 200;

/** The file that holds everything kept, written whole or not at all. */
export class Snapshot {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private written = '';

  constructor(private readonly file: string) {}

  /** Lays what the file holds over the present content; what it lacks stays as it is. */
  restore() {
    let text: string;
    try {
      text = readFileSync(this.file, 'utf8');
    } catch {
      return; // The first start.
    }
    let stored: Record<string, object>;
    try {
      stored = JSON.parse(text) as Record<string, object>;
    } catch {
      renameSync(this.file, `${this.file}.damaged`);
      return;
    }
    for (const [name, content] of kept) {
      if (!stored[name]) continue;
      if (Array.isArray(content)) content.length = 0;
      Object.assign(content, stored[name]);
    }
  }

  saveSoon() {
    this.timer ??= setTimeout(() => this.save(), SAVE_DELAY_MS);
  }

  save() {
    clearTimeout(this.timer);
    this.timer = undefined;
    const text = JSON.stringify(Object.fromEntries(kept));
    if (text === this.written) return;
    mkdirSync(dirname(this.file), { recursive: true });
    // Only the owner may read it: it holds the tokens of the sample sessions.
    writeFileSync(`${this.file}.new`, text, { mode: 0o600 });
    renameSync(`${this.file}.new`, this.file);
    this.written = text;
  }
}
