import { runThrough } from './runThrough';

/** The checksum of each byte. */
const checksums = Uint32Array.from({ length: 256 }, (_, byte) => {
  let sum = byte;
  for (let bit = 0; bit < 8; bit += 1) sum = sum & 1 ? 0xedb88320 ^ (sum >>> 1) : sum >>> 1;
  return sum;
});

const checksumOf = (content: Uint8Array) =>
  ~content.reduce((sum, byte) => checksums[(sum ^ byte) & 0xff] ^ (sum >>> 8), -1) >>> 0;

/** Little-endian numbers, each of so many bytes. */
function numbers(...fields: [value: number, bytes: 2 | 4][]): Uint8Array<ArrayBuffer> {
  const bytes = fields.flatMap(([value, size]) =>
    Array.from({ length: size }, (_, place) => (value >>> (8 * place)) & 0xff),
  );
  return Uint8Array.from(bytes);
}

function join(parts: Uint8Array[]): Uint8Array<ArrayBuffer> {
  const whole = new Uint8Array(parts.reduce((sum, { length }) => sum + length, 0));
  let at = 0;
  for (const part of parts) {
    whole.set(part, at);
    at += part.length;
  }
  return whole;
}

/** Only browsers can; a phone keeps the content as it is. */
const pack = async (content: Uint8Array<ArrayBuffer>) =>
  typeof CompressionStream === 'undefined' ? undefined : runThrough(content, new CompressionStream('deflate-raw'));

const UTF8_NAME = 0x800;
/** The first of January 1980: a file without a time of its own. */
const NO_DATE = 0x21;

/** An archive of texts by their names. */
export async function zip(files: Record<string, string>): Promise<Uint8Array<ArrayBuffer>> {
  const parts: Uint8Array[] = [];
  const directory: Uint8Array[] = [];
  let length = 0;
  for (const [path, text] of Object.entries(files)) {
    const name = new TextEncoder().encode(path);
    const content = new TextEncoder().encode(text);
    const packed = await pack(content);
    const stored = packed ?? content;
    const facts = join([
      numbers([20, 2], [UTF8_NAME, 2], [packed ? 8 : 0, 2], [0, 2], [NO_DATE, 2], [checksumOf(content), 4]),
      numbers([stored.length, 4], [content.length, 4], [name.length, 2], [0, 2]),
    ]);
    directory.push(
      numbers([0x02014b50, 4], [20, 2]),
      facts,
      // No comment, on the first disk, without attributes, and where the file begins.
      numbers([0, 2], [0, 2], [0, 2], [0, 4], [length, 4]),
      name,
    );
    const file = [numbers([0x04034b50, 4]), facts, name, stored];
    parts.push(...file);
    length += file.reduce((sum, part) => sum + part.length, 0);
  }
  const list = join(directory);
  const count = Object.keys(files).length;
  const end = numbers([0x06054b50, 4], [0, 2], [0, 2], [count, 2], [count, 2], [list.length, 4], [length, 4], [0, 2]);
  return join([...parts, list, end]);
}
