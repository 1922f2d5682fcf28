import { withOwnSigns, type PdfSign } from './pdfSigns';
import { runThrough } from './runThrough';

/** What a PDF file needs of a TrueType font. */
export interface PdfFont {
  /** The font itself. */
  file: Uint8Array<ArrayBuffer>;
  /** What can be written, by the codes of texts in the file. */
  signs: ReadonlyMap<number, PdfSign>;
  /** The part of a line above the baseline. */
  ascent: number;
}

const KEPT = ['cvt ', 'fpgm', 'glyf', 'head', 'hhea', 'hmtx', 'loca', 'maxp', 'prep'];

const viewOf = (bytes: Uint8Array) => new DataView(bytes.buffer, bytes.byteOffset, bytes.length);

/** The number of the drawing for each sign, from the font's table of ranges. */
function readSigns(table: DataView): Map<number, number> {
  const signs = new Map<number, number>();
  for (let entry = 0; entry < table.getUint16(2); entry += 1) {
    const start = table.getUint32(8 + entry * 8);
    if (table.getUint16(start) !== 4) continue;
    const size = table.getUint16(start + 6);
    for (let at = start + 14; at < start + 14 + size; at += 2) {
      const first = table.getUint16(at + size + 2);
      const delta = table.getUint16(at + 2 * size + 2);
      const place = at + 3 * size + 2;
      const offset = table.getUint16(place);
      for (let code = first; code <= table.getUint16(at) && code < 0xffff; code += 1) {
        const found = offset ? table.getUint16(place + offset + 2 * (code - first)) : code;
        if (found) signs.set(code, (found + delta) & 0xffff);
      }
    }
  }
  return signs;
}

/** Unpacks a WOFF font, whose tables are compressed one by one. */
export async function readWoff(woff: Uint8Array): Promise<PdfFont> {
  const view = viewOf(woff);
  const tables = new Map<string, { content: Uint8Array<ArrayBuffer>; checksum: number }>();
  for (let entry = 0; entry < view.getUint16(12); entry += 1) {
    const at = 44 + entry * 20;
    const [start, packed, size, checksum] = [4, 8, 12, 16].map((field) => view.getUint32(at + field));
    const stored = woff.slice(start, start + packed);
    const content = packed < size ? await runThrough(stored, new DecompressionStream('deflate')) : stored;
    tables.set(String.fromCharCode(...woff.subarray(at, at + 4)), { content, checksum });
  }
  const table = (name: string) => viewOf(tables.get(name)!.content);

  const kept = KEPT.filter((name) => tables.has(name));
  const padded = (size: number) => Math.ceil(size / 4) * 4;
  let length = 12 + 16 * kept.length;
  const file = new Uint8Array(kept.reduce((sum, name) => sum + padded(tables.get(name)!.content.length), length));
  const head = viewOf(file);
  const power = Math.floor(Math.log2(kept.length));
  head.setUint32(0, 0x10000);
  for (const [place, value] of [kept.length, 16 * 2 ** power, power, 16 * (kept.length - 2 ** power)].entries()) {
    head.setUint16(4 + 2 * place, value);
  }
  for (const [entry, name] of kept.entries()) {
    const { content, checksum } = tables.get(name)!;
    file.set(new TextEncoder().encode(name), 12 + entry * 16);
    for (const [field, value] of [checksum, length, content.length].entries()) {
      head.setUint32(16 + entry * 16 + 4 * field, value);
    }
    file.set(content, length);
    length += padded(content.length);
  }

  const em = table('head').getUint16(18);
  const lines = table('hhea');
  const measured = lines.getUint16(34);
  const [ascent, descent] = [lines.getInt16(4), -lines.getInt16(6)];
  const widthOf = (glyph: number) => (table('hmtx').getUint16(4 * Math.min(glyph, measured - 1)) * 1000) / em;
  const drawings = [...readSigns(table('cmap'))].map(
    ([code, glyph]) => [code, { glyph, width: widthOf(glyph) }] as const,
  );
  return { file, signs: withOwnSigns(new Map(drawings)), ascent: ascent / (ascent + descent) };
}
