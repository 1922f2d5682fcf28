/**
 * Writes the font of printed documents as a WOFF file inside a TypeScript file, since a page that is printed can load
 * nothing. Run it with `npx tsx scripts/makePdfFont.ts`.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { deflateSync } from 'node:zlib';

const HEADER = 44;
const ENTRY = 20;

/** A TrueType font with each of its tables compressed. */
function toWoff(font: Buffer): Buffer {
  const tables = Array.from({ length: font.readUInt16BE(4) }, (_, index) => {
    const entry = 12 + index * 16;
    const start = font.readUInt32BE(entry + 8);
    const content = font.subarray(start, start + font.readUInt32BE(entry + 12));
    const packed = deflateSync(content, { level: 9 });
    return {
      tag: font.subarray(entry, entry + 4),
      checksum: font.readUInt32BE(entry + 4),
      size: content.length,
      content: packed.length < content.length ? packed : content,
    };
  });
  const padded = (size: number) => Math.ceil(size / 4) * 4;
  const directory = Buffer.alloc(HEADER + ENTRY * tables.length);
  let offset = directory.length;
  for (const [index, { tag, checksum, size, content }] of tables.entries()) {
    const entry = HEADER + index * ENTRY;
    tag.copy(directory, entry);
    for (const [field, value] of [offset, content.length, size, checksum].entries()) {
      directory.writeUInt32BE(value, entry + 4 + field * 4);
    }
    offset += padded(content.length);
  }
  directory.write('wOFF');
  font.copy(directory, 4, 0, 4);
  directory.writeUInt32BE(offset, 8);
  directory.writeUInt16BE(tables.length, 12);
  directory.writeUInt32BE(12 + tables.reduce((sum, { size }) => sum + 16 + padded(size), 0), 16);
  directory.writeUInt16BE(1, 20);
  return Buffer.concat([directory, ...tables.map(({ content }) => Buffer.concat([content], padded(content.length)))]);
}

const woff = toWoff(readFileSync(require.resolve('@expo-google-fonts/vazirmatn/400Regular/Vazirmatn_400Regular.ttf')));
writeFileSync(
  'assets/pdfFont.ts',
  `/** The font of printed documents, Vazirmatn, written by \`scripts/makePdfFont.ts\`. Import it only with what prints. */
export const PDF_FONT_WOFF_DATA_URI =
  'data:font/woff;charset=utf-8;base64,${woff.toString('base64')}';
`,
);
