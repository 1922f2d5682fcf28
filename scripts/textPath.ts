import { readFileSync } from 'node:fs';

type Point = { x: number; y: number; isOnCurve: boolean };
type Outline = Point[][];

/** The outlines of a TrueType font, enough of it to draw a word as a path. */
class Font {
  private readonly tables = new Map<string, number>();
  private readonly data: Buffer;
  private readonly glyphOf = new Map<number, number>();
  readonly unitsPerEm: number;

  constructor(file: string) {
    const data = readFileSync(file);
    this.data = data;
    for (let index = 0; index < data.readUInt16BE(4); index++) {
      const entry = 12 + index * 16;
      this.tables.set(data.toString('latin1', entry, entry + 4), data.readUInt32BE(entry + 8));
    }
    this.unitsPerEm = data.readUInt16BE(this.table('head') + 18);
    this.readCharacters();
  }

  private table(tag: string): number {
    const offset = this.tables.get(tag);
    if (offset === undefined) throw new Error(`The font has no table "${tag}"`);
    return offset;
  }

  /** The character map of format 4, which every font has. */
  private readCharacters() {
    const { data } = this;
    const cmap = this.table('cmap');
    const subtables = Array.from(
      { length: data.readUInt16BE(cmap + 2) },
      (_, index) => cmap + data.readUInt32BE(cmap + 8 + index * 8),
    );
    const table = subtables.find((offset) => data.readUInt16BE(offset) === 4);
    if (table === undefined) throw new Error('The font has no character map of format 4');
    const size = data.readUInt16BE(table + 6);
    for (let at = 0; at < size; at += 2) {
      const [end, start, delta, range] = [0, 1, 2, 3].map((column) => table + 14 + at + column * size + (column && 2));
      const shift = data.readUInt16BE(range);
      for (let code = data.readUInt16BE(start); code <= data.readUInt16BE(end) && code < 0xffff; code++) {
        const glyph = shift ? data.readUInt16BE(range + shift + (code - data.readUInt16BE(start)) * 2) : code;
        if (glyph) this.glyphOf.set(code, (glyph + data.readUInt16BE(delta)) & 0xffff);
      }
    }
  }

  glyph(character: string): number {
    const glyph = this.glyphOf.get(character.codePointAt(0) ?? 0);
    if (glyph === undefined) throw new Error(`The font has no "${character}"`);
    return glyph;
  }

  advance(glyph: number): number {
    const count = this.data.readUInt16BE(this.table('hhea') + 34);
    return this.data.readUInt16BE(this.table('hmtx') + Math.min(glyph, count - 1) * 4);
  }

  outline(glyph: number): Outline {
    const { data } = this;
    const isLong = data.readUInt16BE(this.table('head') + 50) === 1;
    const [start, end] = [glyph, glyph + 1].map((index) =>
      isLong
        ? data.readUInt32BE(this.table('loca') + index * 4)
        : data.readUInt16BE(this.table('loca') + index * 2) * 2,
    );
    if (start === end) return [];
    const offset = this.table('glyf') + start;
    const count = data.readInt16BE(offset);
    return count < 0 ? this.composite(offset + 10) : this.simple(offset + 10, count);
  }

  private composite(start: number): Outline {
    const { data } = this;
    const outline: Outline = [];
    let at = start;
    let flags: number;
    do {
      flags = data.readUInt16BE(at);
      const part = this.outline(data.readUInt16BE(at + 2));
      const hasWords = flags & 1;
      const x = hasWords ? data.readInt16BE(at + 4) : data.readInt8(at + 4);
      const y = hasWords ? data.readInt16BE(at + 6) : data.readInt8(at + 5);
      if (flags & 0xc8) throw new Error('Scaled parts of a glyph are not read');
      at += hasWords ? 8 : 6;
      outline.push(...part.map((contour) => contour.map((point) => ({ ...point, x: point.x + x, y: point.y + y }))));
    } while (flags & 0x20);
    return outline;
  }

  private simple(start: number, count: number): Outline {
    const { data } = this;
    const ends = Array.from({ length: count }, (_, index) => data.readUInt16BE(start + index * 2));
    const length = ends[count - 1] + 1;
    let at = start + count * 2 + 2 + data.readUInt16BE(start + count * 2);
    const flags: number[] = [];
    while (flags.length < length) {
      const flag = data[at++];
      flags.push(flag, ...(flag & 8 ? Array<number>(data[at++]).fill(flag) : []));
    }
    const readAxis = (short: number, same: number) => {
      let value = 0;
      return flags.map((flag) => {
        if (flag & short) value += flag & same ? data[at++] : -data[at++];
        else if (!(flag & same)) {
          value += data.readInt16BE(at);
          at += 2;
        }
        return value;
      });
    };
    const xs = readAxis(2, 16);
    const ys = readAxis(4, 32);
    const points = flags.map((flag, index) => ({ x: xs[index], y: ys[index], isOnCurve: Boolean(flag & 1) }));
    return ends.map((end, index) => points.slice(index ? ends[index - 1] + 1 : 0, end + 1));
  }
}

const middle = (a: Point, b: Point): Point => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2, isOnCurve: true });

/** A closed contour as a path: between two control points lies an implied point of the curve. */
function contourPath(contour: Point[], write: (point: Point) => string): string {
  const points = contour.flatMap((point, index) => {
    const next = contour[(index + 1) % contour.length];
    return point.isOnCurve || next.isOnCurve ? [point] : [point, middle(point, next)];
  });
  const first = points.findIndex((point) => point.isOnCurve);
  const ring = [...points.slice(first), ...points.slice(0, first + 1)];
  let path = `M${write(ring[0])}`;
  for (let index = 1; index < ring.length; index++) {
    const point = ring[index];
    path += point.isOnCurve ? `L${write(point)}` : `Q${write(point)} ${write(ring[++index])}`;
  }
  return `${path}Z`;
}

interface TextPath {
  path: string;
  width: number;
}

const font = new Font('node_modules/@expo-google-fonts/vazirmatn/700Bold/Vazirmatn_700Bold.ttf');

/**
 * A word as a path that begins at x = 0 on the line y = 0. Persian letters must be given in their joined forms and in
 * the order in which they stand from left to right.
 */
export function textPath(text: string, size: number): TextPath {
  const scale = size / font.unitsPerEm;
  let x = 0;
  let path = '';
  for (const character of text) {
    const glyph = font.glyph(character);
    const start = x;
    const write = (point: Point) => `${((start + point.x) * scale).toFixed(1)} ${(-point.y * scale).toFixed(1)}`;
    path += font
      .outline(glyph)
      .map((contour) => contourPath(contour, write))
      .join('');
    x += font.advance(glyph);
  }
  return { path, width: x * scale };
}
