import type { IncomingMessage } from 'node:http';
import { legible } from '@/core/legible';
import { LARGEST_FILE } from '@/core/platform/files/largestFile';
import type { UploadedFile } from './files';
import { refuse } from './refusal';

const MB = 1024 * 1024;
/** Room for three files, which is what a record takes, and some more. */
const LARGEST_BODY = 4 * LARGEST_FILE * MB;
/** Room for the catalogue of a large business, and for the opening balance that names everybody. */
const LARGEST_JSON = 10 * MB;
/** Who isn't signed in sends no more than a long document that is to be drawn. */
const LARGEST_OF_STRANGERS = 2 * MB;
const MOST_PARTS = 100;

/** How many levels of records are enough for the chart of accounts, and for all else. */
const DEEPEST_BODY = 50;

/** The whole body as it came. Nobody may keep all others waiting while it is read. */
export async function readContent(request: IncomingMessage, isSignedIn: boolean): Promise<Buffer> {
  const hasFiles = request.headers['content-type']?.startsWith('multipart/form-data');
  const largest = !isSignedIn ? LARGEST_OF_STRANGERS : hasFiles ? LARGEST_BODY : LARGEST_JSON;
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > LARGEST_BODY) refuse('FILE_TOO_LARGE', 413);
    // The rest has to come in too: a browser reads no answer before that.
    if (size <= largest) chunks.push(chunk);
  }
  if (size <= largest) return Buffer.concat(chunks);
  // The app renews a session that has run out, and sends the file again.
  return isSignedIn ? refuse('FILE_TOO_LARGE', 413) : refuse('SERVER_SESSION_ENDED', 401);
}

/** What isn't written as its type says is refused, and so are records inside each other as no form sends them. */
const malformed = () => refuse('SERVER_INPUT_WRONG');

/** The same with legible texts, and no deeper than so many levels. */
function readParts(value: unknown, levels: number): unknown {
  if (typeof value === 'string') return legible(value);
  if (typeof value !== 'object' || value === null) return value;
  if (levels === 0) malformed();
  if (Array.isArray(value)) return value.map((part) => readParts(part, levels - 1));
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, readParts(part, levels - 1)]));
}

/** Whether a form has more parts than any of the app. */
function hasManyParts(content: Buffer, type: string): boolean {
  // With any other parameter the parser might go by another boundary.
  const boundary = /^multipart\/form-data; ?boundary="?([^";]+)"?$/.exec(type)?.[1] ?? malformed();
  let place = -1;
  for (let parts = 0; parts <= MOST_PARTS; parts += 1) {
    place = content.indexOf(boundary, place + 1);
    if (place === -1) return false;
  }
  return true;
}

/**
 * The JSON of a body, or nothing; or the texts and the files of a form, by the names of their parts. What nobody can read of a
 * text is left out, or one person's name would spoil the export of all.
 */
export async function parseBody(content: Buffer, type = '') {
  const files: Record<string, UploadedFile[]> = {};
  if (type.startsWith('multipart/form-data')) {
    if (hasManyParts(content, type)) malformed();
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
  return { body: readParts(readJson(content.toString()), DEEPEST_BODY), files };
}

function readJson(content: string): unknown {
  try {
    return JSON.parse(content);
  } catch {
    return malformed();
  }
}
