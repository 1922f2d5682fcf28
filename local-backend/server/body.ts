import type { IncomingMessage } from 'node:http';
import { LARGEST_FILE } from '@/core/platform/files/largestFile';
import type { UploadedFile } from './files';

/** Room for three files, which is what a record takes, and some more. */
const LARGEST_BODY = 4 * LARGEST_FILE * 1024 * 1024;

/** The whole body as it came. */
export async function readContent(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > LARGEST_BODY) throw new Error('The body is too large.');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}

/** The JSON of a body, or nothing; or the texts and the files of a form, by the names of their parts. */
export async function parseBody(content: Buffer, type = '') {
  const files: Record<string, UploadedFile[]> = {};
  if (type.startsWith('multipart/form-data')) {
    const texts: Record<string, string> = {};
    const form = await new Response(new Uint8Array(content), { headers: { 'Content-Type': type } }).formData();
    for (const [part, value] of form as unknown as Iterable<[string, File | string]>) {
      if (typeof value === 'string') {
        texts[part] = value;
        continue;
      }
      const file = { name: value.name, type: value.type, content: Buffer.from(await value.arrayBuffer()) };
      (files[part] ??= []).push(file);
    }
    return { body: texts as unknown, files };
  }
  if (type.startsWith('application/x-www-form-urlencoded')) {
    return { body: Object.fromEntries(new URLSearchParams(content.toString())) as unknown, files };
  }
  try {
    return { body: JSON.parse(content.toString()) as unknown, files };
  } catch {
    return { body: undefined, files };
  }
}
