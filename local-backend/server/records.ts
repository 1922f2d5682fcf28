import { createHash, randomBytes, randomUUID } from 'node:crypto';
import * as database from './database';
import { Refusal } from './refusal';

/*
 * What the backend keeps. An area declares a list for each kind of its records, and reads it like any array:
 *
 *   export const invoices = collection<Invoice & { companyId: string }>('invoices');
 *
 *   invoices.filter(({ state }) => state === 'UNPAID');
 *   invoices.get(id);                              the row with this id, found at once among 100,000
 *   payments.by('invoiceId', invoice._id);         the rows with this value, without a look at the others
 *   const byNumber = invoices.groupBy(numberKey);  the same for a key that is made of the row
 *   rowsOf(business, invoices);                    a business's rows, and one of them or a refusal:
 *   rowOf(business, invoices, params.invoiceId);   see businesses.ts
 *
 * Rows are read-only. They change by these alone:
 *
 *   invoices.put({ _id: newId(), companyId, … });  adds a row, or replaces the one that has its id
 *   invoices.put(invoice, { state: 'PAID' });      changes these fields, and gives the row as it is now
 *   invoices.remove(invoice);
 *   invoices.remove(({ companyId }) => companyId === business._id);
 *
 * Each request is one transaction: when its route refuses or fails, all its changes are undone, stored files too; else
 * they are on the disk before the answer goes out. Routes don't wait for anything, so no two requests ever mix.
 */

interface Identified {
  _id: string;
}

/** A stored row, which is read-only: writing to it throws an error. It can be used wherever the plain type is read. */
export type Kept<Row> = Row extends readonly unknown[]
  ? { [Index in keyof Row]: Kept<Row[Index]> }
  : Row extends object
    ? { readonly [Field in keyof Row]: Kept<Row[Field]> }
    : Row;

export interface Collection<Row extends Identified> extends ReadonlyArray<Kept<Row>> {
  get(id: string | undefined): Kept<Row> | undefined;
  /** The rows of a business, in their order. */
  ofBusiness(companyId: string): readonly Kept<Row>[];
  /** The rows whose field has this value, in their order. */
  by(field: keyof Row & string, value: string): readonly Kept<Row>[];
  /**
   * Gives a function that finds the rows with a key, or with one of several, in their order. To be asked for once, beside
   * the list.
   */
  groupBy(keyOf: (row: Kept<Row>) => string | readonly string[]): (key: string) => readonly Kept<Row>[];
  /** Adds the row, or replaces the one that has its id. */
  put(row: Row): Kept<Row>;
  /**
   * Changes fields of a row that is there; a field that becomes undefined is gone. The others stay as they are by now.
   * It is an error when one of these fields has changed since the row was read, for that change would be lost.
   */
  put(row: Identified, changes: Partial<Row>): Kept<Row>;
  /** Removes a row, or all that match, and gives what was removed. */
  remove(which: Identified | ((row: Kept<Row>) => boolean)): Kept<Row>[];
}

export const newId = () => randomUUID().replaceAll('-', '').slice(0, 24);

/** The end of an address that only its receivers know: short enough for a message, too long to be found by trying. */
export const newShareCode = () => randomBytes(9).toString('base64url');

/** A list with what only this file may do to it. */
interface Shelf {
  list: Collection<Identified & { companyId?: string }>;
  /** Replaces the content, behind the back of transactions. */
  fill(content: readonly Identified[]): void;
}

const shelves = new Map<string, Shelf>();

/** How to take back each change of the running transaction. */
let undoSteps: (() => void)[] = [];

let notes: (() => void)[] = [];

/**
 * Notes something that is only good to know, such as who was last active when: once the request is done, and only if that
 * works. With a full disk nothing can be saved, but reading goes on.
 */
export const noteAfterwards = (note: () => void) => void notes.push(note);

/** The list of records that is kept under this name. */
export function collection<Row extends Identified>(name: string): Collection<Row> {
  const rows: Kept<Row>[] = [];
  /**
   * Where each row was last seen: since then it can only have moved towards the start. Undefined when the places must
   * be read again.
   */
  let places: Map<string, number> | undefined;

  const placeOf = (id: string): number => {
    places ??= new Map(rows.map(({ _id }, place) => [_id, place]));
    let place = places.get(id) ?? -1;
    if (place < 0 || rows[place]?._id === id) return place;
    while (rows[place]?._id !== id) place -= 1;
    places.set(id, place);
    return place;
  };

  /** Tell each grouping that a row has come, has taken the place of another or has gone, or that it must begin anew. */
  const groupings: {
    put(next: Kept<Row>, before?: Kept<Row>): void;
    remove(row: Kept<Row>): void;
    forget(): void;
  }[] = [];
  const forgetGroups = () => {
    for (const grouping of groupings) grouping.forget();
  };

  const groupBy = (keyOf: (row: Kept<Row>) => string | readonly string[]) => {
    let groups: Map<string, Kept<Row>[]> | undefined;
    const keysOf = (row: Kept<Row>) => {
      const keys = keyOf(row);
      return typeof keys === 'string' ? [keys] : new Set(keys);
    };
    const add = (row: Kept<Row>) => {
      for (const key of keysOf(row)) {
        const group = groups!.get(key);
        if (group) group.push(row);
        else groups!.set(key, [row]);
      }
    };
    const forget = () => {
      groups = undefined;
    };
    groupings.push({
      forget,
      put(next, before) {
        if (!groups) return;
        if (!before) add(next);
        else if (String(keyOf(next)) !== String(keyOf(before))) forget();
        else {
          for (const key of keysOf(before)) {
            const group = groups.get(key)!;
            group[group.lastIndexOf(before)] = next;
          }
        }
      },
      remove(row) {
        if (!groups) return;
        // Somebody may be going through the group.
        for (const key of keysOf(row))
          groups.set(
            key,
            groups.get(key)!.filter((one) => one !== row),
          );
      },
    });
    return (key: string): readonly Kept<Row>[] => {
      if (!groups) {
        groups = new Map();
        for (const row of rows) add(row);
      }
      return groups.get(key) ?? [];
    };
  };

  const groupsBy = new Map<string, ReturnType<typeof groupBy>>();
  const by = (field: keyof Row & string, value: string) => {
    const groupOf = groupsBy.get(field) ?? groupBy((row) => String((row as Row)[field] ?? ''));
    groupsBy.set(field, groupOf);
    return groupOf(value);
  };

  const put = (row: Row | Identified, changes?: Partial<Row>): Kept<Row> => {
    const place = placeOf(row._id);
    const before = rows[place];
    if (changes) checkChanges(name, row, changes, before);
    const next = freeze(changes ? { ...before, ...changes } : row) as Kept<Row>;
    database.saveRow(name, next._id, next);
    if (before) {
      rows[place] = next;
      undoSteps.push(() => {
        rows[place] = before;
        forgetGroups();
      });
    } else {
      places?.set(next._id, rows.length);
      rows.push(next);
      undoSteps.push(() => {
        rows.pop();
        places?.delete(next._id);
        forgetGroups();
      });
    }
    for (const grouping of groupings) grouping.put(next, before);
    return next;
  };

  const remove = (which: Identified | ((row: Kept<Row>) => boolean)): Kept<Row>[] => {
    const gone: [place: number, row: Kept<Row>][] = [];
    if (typeof which === 'function') {
      for (const [place, row] of rows.entries()) if (which(row)) gone.push([place, row]);
    } else {
      const place = placeOf(which._id);
      if (place >= 0) gone.push([place, rows[place]]);
    }
    for (const [, { _id }] of gone) {
      database.deleteRow(name, _id);
      places?.delete(_id);
    }
    takeOut(
      rows,
      gone.map(([place]) => place),
    );
    if (gone.length > 1) forgetGroups();
    else for (const [, row] of gone) for (const grouping of groupings) grouping.remove(row);
    undoSteps.push(() => {
      for (const [place, row] of gone) rows.splice(place, 0, row);
      places = undefined;
      forgetGroups();
    });
    return gone.map(([, row]) => row);
  };

  const list = Object.defineProperties(rows, {
    get: { value: (id = '') => rows[placeOf(id)] },
    ofBusiness: { value: (companyId: string) => by('companyId' as keyof Row & string, companyId) },
    by: { value: by },
    groupBy: { value: groupBy },
    put: { value: put },
    remove: { value: remove },
  }) as unknown as Collection<Row>;
  shelves.set(name, {
    list,
    fill(content) {
      rows.length = 0;
      for (const row of content) rows.push(freeze(row) as Kept<Row>);
      places = undefined;
      forgetGroups();
    },
  });
  return list;
}

function checkChanges(name: string, read: Identified, changes: object, now: Identified | undefined) {
  if (!now) throw new Error(`${name} has no row ${read._id} to change.`);
  const fieldOf = (row: object, field: string) => (row as Record<string, unknown>)[field];
  const lost = Object.keys(changes).find((field) => field in read && fieldOf(read, field) !== fieldOf(now, field));
  if (lost) throw new Error(`${name}: "${lost}" has changed since the row was read. Read it again first.`);
}

function freeze<Value>(value: Value): Value {
  if (typeof value !== 'object' || value === null || Object.isFrozen(value)) return value;
  for (const part of Object.values(value)) freeze(part);
  return Object.freeze(value);
}

/** Takes the rows at these places out of a list. The places are in order. */
function takeOut(rows: unknown[], places: number[]) {
  if (places.length < 2) {
    for (const place of places) rows.splice(place, 1);
    return;
  }
  let [end] = places;
  for (let place = end, next = 0; place < rows.length; place += 1) {
    if (place === places[next]) next += 1;
    else {
      rows[end] = rows[place];
      end += 1;
    }
  }
  rows.length = end;
}

/** Does the work whole or not at all. It must not wait for anything. */
export function transaction<Result>(work: () => Result): Result {
  database.begin();
  undoSteps = [];
  notes = [];
  let end: () => Result;
  try {
    end = endOf(work);
    database.commit();
  } catch (error) {
    for (const undo of undoSteps.toReversed()) undo();
    database.rollBack();
    throw error;
  } finally {
    undoSteps = [];
  }
  for (const note of notes) {
    try {
      transaction(note);
    } catch {
      // Whoever saves something is told that it doesn't work.
    }
  }
  return end();
}

/** Does the work, and gives how it ends once its changes are kept: with a result, or with a refusal that keeps them. */
function endOf<Result>(work: () => Result): () => Result {
  try {
    const result = work();
    if (result instanceof Promise) throw new Error('What changes records must not wait.');
    return () => result;
  } catch (error) {
    if (!(error instanceof Refusal) || !error.keepsChanges) throw error;
    return () => {
      throw error;
    };
  }
}

/** Removes whatever belongs to a business. */
export function removeRecordsOf(companyId: string) {
  for (const { list } of shelves.values()) list.remove((row) => row.companyId === companyId);
}

/**
 * Reads what the file holds; without a file, the records go with the process. Gives false when there are none. A damaged file
 * is put aside.
 */
export function openRecords(file?: string): boolean {
  try {
    return readRecords(file);
  } catch (error) {
    if (!file || !database.tellsOfDamage(error)) throw error;
    process.stderr.write(
      `${file} is damaged. It is now ${database.putAside(file)}, and new sample data take its place.\n`,
    );
    return readRecords(file);
  }
}

function readRecords(file?: string): boolean {
  database.openDatabase(file);
  filled = undefined;
  const lastLayout = database.readLayout();
  for (const [name, shelf] of shelves) shelf.fill(database.loadRows(name));
  if (lastLayout && lastLayout !== layout()) {
    // What somebody has entered is worth more than the sample data of a new kind.
    process.stderr.write(
      'This code keeps other kinds of records than the last one: new ones begin empty. Yours stay, until `npm run reset` puts sample data of all kinds in their place.\n',
    );
    transaction(() => database.saveLayout(layout()));
  }
  return lastLayout !== 0;
}

/** A number that stands for the names of all lists. */
const layout = () =>
  createHash('sha256')
    .update([...shelves.keys()].toSorted().join())
    .digest()
    .readInt32BE();

export const closeRecords = () => database.closeDatabase();

/** The last content of the lists, for a quick reset. */
let filled: { stamp: string; rows: Map<Shelf, readonly Identified[]> } | undefined;

/**
 * Empties every list, stored files included, and fills them anew. With the stamp of the last filling, the same rows come
 * back at once: tests start anew often, and nobody can have changed a row.
 */
export function replaceRecords(stamp: string, fill: () => void) {
  if (filled?.stamp === stamp) {
    transaction(database.restoreRows);
    for (const [shelf, rows] of filled.rows) shelf.fill(rows);
    return;
  }
  transaction(() => {
    database.emptyDatabase();
    database.saveLayout(layout());
    for (const shelf of shelves.values()) shelf.fill([]);
    fill();
  });
  database.rememberRows();
  filled = { stamp, rows: new Map([...shelves.values()].map((shelf) => [shelf, [...shelf.list]])) };
}
