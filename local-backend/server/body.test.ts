/*
 * Checks what `parseBody` cleans, counts and refuses, by handing it raw buffers with a content
 * type.
 */
import { parseBody } from './body';

test('signs that no file can hold are left out of what is sent, and all others stay', async () => {
  const sent = 'Ali\u000bR\ud800 😀\n';
  const kept = { body: { name: 'Ali R  😀\n' } };
  expect(await parseBody(Buffer.from(JSON.stringify({ name: sent })), 'application/json')).toMatchObject(kept);
  // A form can't carry half a surrogate pair: it would arrive as a replacement character, so
  // another control character stands in.
  const form = new URLSearchParams({ name: sent.replace('\ud800', '\u0001') }).toString();
  expect(await parseBody(Buffer.from(form), 'application/x-www-form-urlencoded')).toMatchObject(kept);
});

test('a form has no more parts than any of the app', async () => {
  const part = '--part\r\nContent-Disposition: form-data; name="a"\r\n\r\n\r\n';
  const form = (parts: number) =>
    parseBody(Buffer.from(`${part.repeat(parts)}--part--`), 'multipart/form-data; boundary=part');
  // The closing boundary counts too: 99 parts make 100 finds and pass, 101 make 102.
  expect(await form(99)).toMatchObject({ body: { a: '' } });
  await expect(form(101)).rejects.toThrow('SERVER_INPUT_WRONG');
});

test('what a form on another site sends as plain text is not read', async () => {
  await expect(parseBody(Buffer.from('{"data":{"notes":"="}}'), 'text/plain')).rejects.toThrow('SERVER_INPUT_WRONG');
});
