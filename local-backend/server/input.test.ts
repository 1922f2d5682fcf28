import {
  asSent,
  date,
  filled,
  ignored,
  listOf,
  read,
  readWhole,
  record,
  refuseExcess,
  refuseUnread,
  text,
  type Sent,
} from './input';

interface Note {
  title: string;
  colour?: string;
  lines: { name: string; count?: number }[];
}

const sent = { _id: '1', title: 'Call', colour: 'red', lines: [{ name: 'Ada', count: 2 }] };

test('the types ask for every field that the app sends, inside of it too', () => {
  const body = asSent<Note>(sent);
  const { lines, ...note } = read(body, { title: filled, colour: ignored, lines: listOf(record) });
  expect(note).toEqual({ title: 'Call' });
  // @ts-expect-error: the colour is forgotten.
  read(body, { title: filled, lines: listOf(record) });
  // @ts-expect-error: the count is forgotten.
  read(lines[0], { name: filled });
  // @ts-expect-error: nobody says what is sent.
  read(asSent(sent), { title: filled });
  // `Sent` holds its body type as a function's parameter, so a `Sent<Note>` doesn't fit where
  // fewer fields are declared.
  const readTitle = (titled: Sent<{ title: string }>) => read(titled, { title: filled });
  // @ts-expect-error: whoever reads the title alone is handed more.
  readTitle(body);
});

// U+200C falls under `\p{C}`, so it counts as missing; 5 is no text and gets the general refusal.
test.each([
  [{ title: ' ', name: 'Ada' }, 'SERVER_TITLE_MISSING'],
  [{ title: 'Call', name: '\u200c' }, 'SERVER_NAME_MISSING'],
  [{ title: 'Call' }, 'SERVER_NAME_MISSING'],
  [{ title: 'Call', name: 5 }, 'SERVER_INPUT_WRONG'],
])('what a form lacks is called by its name: %o', (body, reason) => {
  expect(() => read(asSent<object>(body), { title: filled, name: filled })).toThrow(reason);
});

test('a list is no longer than a large business needs it, and longer only where it may hold everything', () => {
  // One more than a `record` may list, and far below the 20,000 of `ofEverything`.
  const names = { names: Array.from({ length: 5001 }, () => '') };
  expect(() => refuseExcess(names)).toThrow('SERVER_INPUT_WRONG');
  expect(() => refuseExcess(names, 'ofEverything')).not.toThrow();
});

test('a date is a whole number of milliseconds that calendars can write', () => {
  expect([0, Date.now(), Date.UTC(2199, 11, 31)].every(date)).toBe(true);
  expect([-1, 0.5, NaN, 9e15, Date.UTC(2200, 0), '5', null].some(date)).toBe(false);
});

test('a request is refused when its route leaves something out that no type has told of', () => {
  const unreadAfter = (shape: Parameters<typeof readWhole>[1], lineShape: typeof shape) => {
    const body = structuredClone(sent);
    read(asSent<object>(body), shape!);
    read(asSent<object>(body.lines[0]), lineShape!);
    return () => refuseUnread(body);
  };
  const line = { name: text, count: ignored };
  expect(unreadAfter({ title: text, colour: text, lines: ignored }, line)).not.toThrow();
  expect(unreadAfter({ title: text, lines: ignored }, line)).toThrow(': colour"');
  // `lines` is named, though ignored, so the search goes on inside it and finds `count`.
  expect(unreadAfter({ title: text, colour: text, lines: ignored }, { name: text })).toThrow(': count"');
});

test('what is kept as it came is read, and what nobody has looked at is not', () => {
  const body = structuredClone(sent);
  expect(() => refuseUnread(body)).toThrow('title, colour, lines');
  // Replaces the empty set of names that the refusal above left for this body. The record in
  // `lines` has no set, so nothing in it counts as unread.
  readWhole(asSent<Note>(body));
  expect(() => refuseUnread(body)).not.toThrow();
  expect(() => refuseUnread(undefined)).not.toThrow();
});
