import { rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { readStoredFile, storedFiles, storeFile } from './files';
import { closeRecords, collection, openRecords, removeRecordsOf, replaceRecords, transaction } from './records';
import { refuse, refuseButKeep } from './refusal';

interface Note {
  _id: string;
  companyId: string;
  text: string;
  marks?: string[];
}

const notes = collection<Note>('notes');
const note = (_id: string, text = _id, companyId = 'shop') => ({ _id, companyId, text });
const letters = 'abcdefg'.split('');
const shown = () => notes.map(({ _id, text }) => `${_id}:${text}`).join(' ');

const file = join(tmpdir(), `pelora-records-${process.pid}.db`);
const remove = () => {
  for (const end of ['', '-wal', '-shm']) rmSync(file + end, { force: true });
};

beforeEach(() => {
  remove();
  openRecords(file);
  replaceRecords('first', () => {
    for (const id of letters.slice(0, 6)) notes.put(note(id));
  });
});
afterEach(closeRecords);
afterAll(remove);

/** Starts again from the file. */
function reopen() {
  closeRecords();
  expect(openRecords(file)).toBe(true);
}

function change() {
  notes.remove({ _id: 'b' });
  notes.put(notes.get('d')!, { text: 'once' });
  notes.put(note('g'));
  notes.put(notes.get('d')!, { text: 'twice', marks: ['x'] });
  notes.remove(({ _id }) => _id === 'a' || _id === 'e');
  notes.put(note('a', 'again'));
  notes.put(notes.get('g')!, { text: 'new' });
  notes.remove({ _id: 'unknown' });
}

test('a request is kept whole, in the order of its rows, or undone whole', () => {
  const before = shown();
  for (const [end, error] of [
    [() => refuse('SERVER_RECORD_GONE'), 'SERVER_RECORD_GONE'],
    [() => notes.put({ _id: 'unknown' }, { text: '' }), 'no row unknown'],
  ] as const) {
    expect(() =>
      transaction(() => {
        change();
        end();
      }),
    ).toThrow(error);
    expect(shown()).toBe(before);
    expect(letters.map((id) => notes.get(id)?.text).join('')).toBe('abcdef');
  }
  reopen();
  expect(shown()).toBe(before);

  transaction(change);
  const after = 'c:c d:twice f:f g:new a:again';
  expect(shown()).toBe(after);
  expect(letters.map((id) => notes.get(id)?.text)).toEqual(['again', undefined, 'c', 'twice', undefined, 'f', 'new']);
  reopen();
  expect(shown()).toBe(after);
  expect(notes.get('d')?.marks).toEqual(['x']);
});

test('a group holds the rows with its key in their order, whatever has happened to them', () => {
  const textOf = (row: { text: string }) => row.text;
  const withText = notes.groupBy(textOf);
  const withMark = notes.groupBy(({ marks = [] }) => marks);
  const expectGroups = () => {
    for (const text of ['a', 'same', 'other', 'new', 'none']) {
      expect(withText(text)).toEqual(notes.filter((row) => row.text === text));
      expect(notes.by('text', text)).toEqual(withText(text));
    }
    for (const mark of ['x', 'y']) expect(withMark(mark)).toEqual(notes.filter(({ marks }) => marks?.includes(mark)));
    expect(notes.ofBusiness('shop')).toEqual(notes.filter(({ companyId }) => companyId === 'shop'));
  };
  expectGroups();
  const steps: (() => unknown)[] = [
    () => notes.put(note('x', 'same')),
    () => notes.put(note('y', 'same', 'elsewhere')),
    () => notes.put(notes.get('x')!, { marks: ['x', 'y', 'x'] }),
    () => notes.put(notes.get('x')!, { companyId: 'elsewhere' }),
    () => notes.put(notes.get('a')!, { text: 'same' }),
    () => notes.put(notes.get('x')!, { text: 'other' }),
    () => notes.remove({ _id: 'y' }),
    () => notes.put(notes.get('x')!, { marks: ['y'] }),
    () => notes.remove({ _id: 'x' }),
  ];
  for (const step of steps) {
    expect(() =>
      transaction(() => {
        step();
        expectGroups();
        refuse('SERVER_RECORD_GONE');
      }),
    ).toThrow('SERVER_RECORD_GONE');
    expectGroups();
    transaction(step);
    expectGroups();
  }
});

test('a refusal can keep what was changed until then, such as a count of wrong tries', () => {
  expect(() =>
    transaction(() => {
      notes.put(notes.get('a')!, { text: 'tried' });
      refuseButKeep('SERVER_CODE_WRONG');
    }),
  ).toThrow('SERVER_CODE_WRONG');
  reopen();
  expect(notes.get('a')?.text).toBe('tried');
});

test('a file goes with the request that stored it, and comes back at the next start', () => {
  const picture = { name: 'logo.PNG', type: 'image/png', content: Buffer.from([0x89, 0, 255]) };
  let name = '';
  expect(() =>
    transaction(() => {
      ({ name } = storeFile(picture));
      storeFile(undefined);
    }),
  ).toThrow('SERVER_FILE_MISSING');
  expect([storedFiles.length, readStoredFile(name)]).toEqual([0, undefined]);

  ({ name } = transaction(() => storeFile(picture)));
  reopen();
  expect(name).toMatch(/\.png$/);
  expect(readStoredFile(name)).toMatchObject({ type: 'image/png', content: picture.content });
});

test('rows change through put alone, which loses no other change of the same field', () => {
  const read = notes.get('a')!;
  expect(() => Object.assign(read, { text: 'behind its back' })).toThrow(TypeError);
  const now = notes.put(read, { text: 'first' });
  expect(() => notes.put(read, { text: `${read.text} and second` })).toThrow('"text" has changed');
  expect(notes.put(read, { marks: ['other field'] })).toEqual({ ...now, marks: ['other field'] });
});

test('what goes with a business is all that belongs to it', () => {
  notes.put(note('x', 'x', 'other'));
  transaction(() => removeRecordsOf('shop'));
  expect(shown()).toBe('x:x');
});

test('a route that waits is an error, because other requests would run meanwhile', () => {
  expect(() => transaction(async () => notes.put(note('late')))).toThrow('must not wait');
  expect(notes.get('late')).toBeUndefined();
});
