import { lettersOf, signsOf, withOwnSigns } from './pdfSigns';

/** A font that has all signs, each drawing by the number of its sign. */
const signs = withOwnSigns(
  new Map(Array.from({ length: 0xffff }, (_, code) => [code, { glyph: code, width: 500 }] as const)),
);

test.each(['پلاک', 'کالا', 'می‌شد', 'اسلأ'])('each letter of %s can be found and copied', (word) => {
  const written = lettersOf(word).map((code) => signs.get(code)!);
  expect(written.map(({ text }) => text).join('')).toBe(word);
});

test('a bracket stays the same however it is drawn', () => {
  const [[open], [turned]] = [signsOf('(', () => false), signsOf('(', () => true)].map((codes) =>
    codes.map((code) => signs.get(code)!),
  );
  expect([open.text, turned.text]).toEqual(['(', '(']);
  expect([open.glyph, turned.glyph]).toEqual(['(', ')'].map((bracket) => bracket.charCodeAt(0)));
});
