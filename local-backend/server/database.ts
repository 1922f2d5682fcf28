import { closeSync, existsSync, openSync, renameSync, rmSync } from 'node:fs';
import Database from 'libsql';

/** The SQLite database behind the records. Only `records.ts` and `files.ts` use it. */
let database: Database.Database;
let statements: Record<'saveRow' | 'deleteRow' | 'saveFile' | 'findFile', Database.Statement>;

/** A row's place in its list is the order in which rows came. */
const tables = `
  CREATE TABLE IF NOT EXISTS records (place INTEGER PRIMARY KEY, list TEXT, id TEXT, content TEXT, UNIQUE (list, id));
  CREATE TABLE IF NOT EXISTS fileContents (id TEXT PRIMARY KEY, content BLOB);
`;

/** Opens the database in a file, or in memory when there is none. */
export function openDatabase(file?: string) {
  // Only the owner may read it: it holds the tokens of the sample sessions.
  if (file) closeSync(openSync(file, 'a', 0o600));
  database = new Database(file ?? ':memory:');
  // Writes little for each request, and survives a crash of the process.
  database.pragma('journal_mode = WAL');
  database.pragma('synchronous = NORMAL');
  database.pragma('temp_store = MEMORY');
  database.exec(tables);
  const [fault] = database.prepare('PRAGMA quick_check').raw().get() as string[];
  if (fault !== 'ok') throw Object.assign(new Error(fault), { code: 'SQLITE_CORRUPT' });
  statements = {
    saveRow: database.prepare(
      `INSERT INTO records (list, id, content) VALUES (?, ?, ?)
       ON CONFLICT (list, id) DO UPDATE SET content = excluded.content`,
    ),
    deleteRow: database.prepare('DELETE FROM records WHERE list = ? AND id = ?'),
    saveFile: database.prepare('INSERT INTO fileContents (id, content) VALUES (?, ?)'),
    findFile: database.prepare('SELECT content FROM fileContents WHERE id = ?'),
  };
}

/** A number that the file keeps for `records.ts`; 0 at first. */
export const readLayout = () => (database.prepare('PRAGMA user_version').raw().get() as number[])[0];
export const saveLayout = (layout: number) => write(`PRAGMA user_version = ${layout}`);

export function closeDatabase() {
  // Moves the last changes into the main file.
  database.pragma('wal_checkpoint(TRUNCATE)');
  database.close();
}

/** Whether the file holds something else than was written to it. */
export const tellsOfDamage = (error: unknown) =>
  error instanceof SyntaxError || /CORRUPT|NOTADB/.test((error as { code?: string }).code ?? '');

/** Closes the file, and gives it another name, which it returns. What SQLite keeps beside it holds its last changes. */
export function putAside(file: string): string {
  database.close();
  const aside = `${file}.damaged`;
  for (const end of ['', '-wal', '-shm']) {
    rmSync(aside + end, { force: true });
    if (existsSync(file + end)) renameSync(file + end, aside + end);
  }
  return aside;
}

/** Whether a transaction has begun and written nothing yet. One that only reads needs no room on the disk. */
let isUnwritten = false;

export function begin() {
  isUnwritten = true;
}

function finish(how: 'COMMIT' | 'ROLLBACK') {
  isUnwritten = false;
  // SQLite itself has rolled back already after some failures.
  if (database.inTransaction) database.exec(how);
}
export const commit = () => finish('COMMIT');
export const rollBack = () => finish('ROLLBACK');

function beginWriting() {
  // Fails here while another program writes: a statement that failed for that would stop the next transactions too.
  if (isUnwritten) database.exec('BEGIN IMMEDIATE');
  isUnwritten = false;
}

function write(change: Database.Statement | string, ...values: unknown[]) {
  beginWriting();
  if (typeof change === 'string') database.exec(change);
  else change.run(...values);
}

export const saveRow = (list: string, id: string, row: object) =>
  write(statements.saveRow, list, id, JSON.stringify(row));
export const deleteRow = (list: string, id: string) => write(statements.deleteRow, list, id);

/** The rows of a list, in their order. */
export const loadRows = (list: string) =>
  (database.prepare('SELECT content FROM records WHERE list = ? ORDER BY place').raw().all(list) as [string][]).map(
    ([content]) => JSON.parse(content) as { _id: string },
  );

export const saveFileContent = (id: string, content: Buffer) => write(statements.saveFile, id, content);
export const findFileContent = (id: string) =>
  (statements.findFile.get(id) as { content: Buffer } | undefined)?.content;

/** Copies all rows to where `restoreRows` finds them, for as long as the database is open. */
export const rememberRows = () =>
  database.exec(`
    DROP TABLE IF EXISTS temp.firstRecords;
    DROP TABLE IF EXISTS temp.firstFiles;
    CREATE TEMP TABLE firstRecords AS SELECT * FROM records;
    CREATE TEMP TABLE firstFiles AS SELECT * FROM fileContents;
  `);

export const restoreRows = () =>
  write(`
    DELETE FROM records;
    DELETE FROM fileContents;
    INSERT INTO records SELECT * FROM temp.firstRecords;
    INSERT INTO fileContents SELECT * FROM temp.firstFiles;
  `);

export const emptyDatabase = () => write('DELETE FROM records; DELETE FROM fileContents');
