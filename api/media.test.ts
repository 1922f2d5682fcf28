/*
 * Checks the media calls against a real HTTP server on this machine, so that paths, headers and
 * bodies are judged as they arrive and not as they were meant. The server notes the requests it
 * gets in `seen`, which the tests compare with what they expect. It refuses tokens other than
 * "new" and hands that one out on a refresh, so a test that first stores "old" drives a call
 * through refusal, refresh and repeat. The last test needs no server: it builds the phone's form,
 * encodes it and reads it back.
 */
import { createServer, type IncomingHttpHeaders, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { convertFormDataAsync } from 'expo/src/winter/fetch/convertFormData';
import type * as PhoneFileForm from '@/core/platform/files/fileForm';
import { userAccountStore } from '@/core/stores/userAccount';
import { deleteItemImage, deletePaymentAttachment, updateCompanyLogo, uploadBulk, uploadImage } from './media';

/**
 * One request as it arrived. A form fills `parts` and leaves `body` empty; other requests do the
 * reverse.
 */
interface SeenRequest {
  line: string;
  headers: IncomingHttpHeaders;
  body: string;
  parts: { part: string; name: string; type: string; content: string }[];
}

let server: Server;
let seen: SeenRequest[];

/** A backend that knows one valid token, and swaps the old one for it. */
beforeAll(async () => {
  server = createServer((request, response) => {
    const chunks: Buffer[] = [];
    request.on('data', (chunk: Buffer) => chunks.push(chunk));
    request.on('end', () => {
      void (async () => {
        const body = Buffer.concat(chunks);
        const answer = (status: number, reply: object) => {
          response.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify(reply));
        };
        // Answered before anything is noted, so a refresh never counts in `seen`.
        if (request.url?.endsWith('/auth/refresh-tokens')) {
          answer(200, { success: true, info: { token: 'new', refreshToken: 'refresh-2' } });
          return;
        }
        const { headers } = request;
        const isForm = headers['content-type']?.startsWith('multipart/');
        // Noted before the token is judged, so a refused attempt is listed too.
        seen.push({
          // Each change has a key in its address.
          line: `${request.method} ${request.url?.replace(/[?&]changeKey=.*/, '')}`,
          headers,
          body: isForm ? '' : body.toString(),
          parts: isForm ? await readForm(headers['content-type'] ?? '', body) : [],
        });
        if (headers.authorization !== 'Bearer new') answer(401, { success: false });
        else answer(200, { success: true, id: 'm1', results: [{ id: 'm1' }, { id: 'm2' }] });
      })();
    });
  });
  await new Promise<void>((resolve) => {
    // Port 0 lets the system pick a free one, so the address is known only once the server
    // listens.
    server.listen(0, resolve);
  });
  userAccountStore.updateBaseUrl(`http://localhost:${(server.address() as AddressInfo).port}/api/v1`);
});

afterAll(() => server.close());

// Tests swap the tokens, so each starts again from a valid pair and an empty list.
beforeEach(() => {
  seen = [];
  userAccountStore.updateToken('new');
  userAccountStore.updateRefreshToken('refresh-1');
});

/**
 * Parses a multipart body with the boundary given in `type`. Every part must be a file, as a plain
 * text has no `text()`.
 */
async function readForm(type: string, body: Uint8Array) {
  const form = await new Response(new Uint8Array(body), { headers: { 'content-type': type } }).formData();
  const files = [...(form as unknown as Iterable<[string, File]>)];
  return Promise.all(
    files.map(async ([part, file]) => ({ part, name: file.name, type: file.type, content: await file.text() })),
  );
}

/** A picked file as the browser's chooser gives it. */
const picked = (content: string, fileName: string, type: string) => ({
  uri: `data:${type};base64,${btoa(content)}`,
  fileName,
  type,
});

test('an upload meeting an old token goes up again whole, in order and with the new one', async () => {
  userAccountStore.updateToken('old');
  // Only the name goes beyond Latin letters: `btoa` throws on such characters in the content.
  const files = [picked('first', 'a.jpg', 'image/jpeg'), picked('second', 'فاکتور.pdf', 'application/pdf')];

  const reply = await uploadBulk('payment-attachments', files);

  expect(reply?.results).toEqual([{ id: 'm1' }, { id: 'm2' }]);
  expect(seen.map(({ headers }) => headers.authorization)).toEqual(['Bearer old', 'Bearer new']);
  // The repeat must carry both files again, not a form already used up by the first attempt.
  for (const { line, parts } of seen) {
    expect(line).toBe('POST /api/v1/media/images/payment-attachments/bulk');
    expect(parts).toEqual([
      { part: 'files', name: 'a.jpg', type: 'image/jpeg', content: 'first' },
      { part: 'files', name: 'فاکتور.pdf', type: 'application/pdf', content: 'second' },
    ]);
  }
});

test('a single file goes up in one part, and one that cannot be read is not sent', async () => {
  const { uri, fileName, type } = picked('logo', 'logo.png', 'image/png');

  expect((await uploadImage('company-logo', uri, fileName, type))?.id).toBe('m1');
  expect(await uploadImage('company-logo', 'blob:gone', fileName, type)).toBeUndefined();

  expect(seen).toHaveLength(1);
  expect(seen[0]?.line).toBe('POST /api/v1/media/images/company-logo');
  expect(seen[0]?.parts).toEqual([{ part: 'file', name: 'logo.png', type: 'image/png', content: 'logo' }]);
});

test('the link operations name their owner in the path and the media in the body', async () => {
  await updateCompanyLogo('c1', 'm1');
  await deletePaymentAttachment('c1', 'p1', ['m1', 'm2']);
  // From here the token is refused once, so three calls make four requests, the last two alike.
  userAccountStore.updateToken('old');
  await deleteItemImage('c1', 'i1');

  expect(seen.map(({ line, body }) => [line, body])).toEqual([
    ['PUT /api/v1/company/c1/logo', '{"mediaId":"m1"}'],
    ['DELETE /api/v1/payment/payment-attachments/c1/p1', '{"mediaIds":["m1","m2"]}'],
    ['DELETE /api/v1/items/item-image/c1/i1', ''],
    ['DELETE /api/v1/items/item-image/c1/i1', ''],
  ]);
});

test('the phone can send the form that is made there', async () => {
  // Has to be set before the module below is loaded, which would otherwise get the real file
  // system.
  jest.doMock('expo-file-system', () => ({
    File: class {
      constructor(private readonly uri: string) {}
      bytes = async () => new TextEncoder().encode(`content of ${this.uri}`);
    },
  }));
  // The extension picks this very file, whatever variant the plain path resolves to in tests.
  const { fileForm } = jest.requireActual<typeof PhoneFileForm>('@/core/platform/files/fileForm.ts');
  // The phone's FormData keeps objects as they are; the browser's, used here, would turn them into texts.
  const parts: [string, unknown][] = [];
  jest.spyOn(FormData.prototype, 'append').mockImplementation((name, value) => void parts.push([name, value]));
  await fileForm('file', [{ uri: 'file:///a', fileName: 'a.jpg', type: 'image/jpeg' }]);
  // Puts the real `append` back before the form is read again.
  jest.restoreAllMocks();

  const form = { entries: () => parts } as unknown as FormData;
  const { body, boundary } = await convertFormDataAsync(form);

  // The boundary made by the encoder has to go into the type, or the parts can't be told apart.
  expect(await readForm(`multipart/form-data; boundary=${boundary}`, body)).toEqual([
    { part: 'file', name: 'a.jpg', type: 'image/jpeg', content: 'content of file:///a' },
  ]);
});
