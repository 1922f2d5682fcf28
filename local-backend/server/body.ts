import type { IncomingMessage } from 'node:http';
import { legible } from '@/core/legible';
import { LARGEST_FILE } from '@/core/platform/files/largestFile';
import type { UploadedFile } from './files';
import { refuse } from './refusal';

/** Room for three files, which is what a record takes, and some more. */
const LARGEST_BODY = 4 * LARGEST_FILE * 1024 * 1024;

/** How many levels of records are enough for the chart of accounts, and for all else. */
const DEEPEST_BODY = 50;

/** The whole body as it came. */
export async function readContent(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > LARGEST_BODY) refuse('FILE_TOO_LARGE', 413);
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}

/** What isn't written as its type says is refused, and so are records inside each other as no form sends them. */
const malformed = () => refuse('SERVER_INPUT_WRONG');

const isDeeperThan = (levels: number, value: unknown): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (levels === 0 || Object.values(value).some((part) => isDeeperThan(levels - 1, part)));

/**
 * The JSON of a body, or nothing; or the texts and the files of a form, by the names of their parts. What nobody can read of a
 * text is left out, or one person's name would spoil the export of all.
 */
export async function parseBody(content: Buffer, type = '') {
  const files: Record<string, UploadedFile[]> = {};
  if (type.startsWith('multipart/form-data')) {
    const texts: Record<string, string> = {};
    const form = await new Response(new Uint8Array(content), { headers: { 'Content-Type': type } })
      .formData()
      .catch(malformed);
    for (const [part, value] of form as unknown as Iterable<[string, File | string]>) {
      if (typeof value === 'string') {
        texts[part] = legible(value);
        continue;
      }
      const file = { name: value.name, type: value.type, content: Buffer.from(await value.arrayBuffer()) };
      (files[part] ??= []).push(file);
    }
    return { body: texts as unknown, files };
  }
  if (type.startsWith('application/x-www-form-urlencoded')) {
    const fields = [...new URLSearchParams(content.toString())].map(([name, value]) => [name, legible(value)]);
    return { body: Object.fromEntries(fields) as unknown, files };
  }
  if (content.length === 0) return { body: undefined, files };
  // A form on any other site can send the same as plain text, and lead its visitor to the page that answers.
  if (!type.startsWith('application/json')) malformed();
  const body = readJson(content.toString());
  return isDeeperThan(DEEPEST_BODY, body) ? malformed() : { body, files };
}

function readJson(content: string): unknown {
  try {
    return JSON.parse(content, (_name, value: unknown) => (typeof value === 'string' ? legible(value) : value));
  } catch {
    return malformed();
  }
}
