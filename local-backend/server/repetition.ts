import { createHash } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Socket } from 'node:net';

interface Earlier<Reply> {
  socket: Socket;
  reply: Promise<Reply>;
  /** When it was answered or its connection broke; 0 while it is under way. */
  endedAt: number;
  /** Its connection broke before the reply was out. */
  isLost: boolean;
}

/** Quicker than anybody presses again. */
const WINDOW_MS = 200;

const recent = new Map<string, Earlier<unknown>>();

export const forgetRepetitions = () => recent.clear();

/**
 * When a kept-open connection breaks, browsers send the request again by themselves, whatever the server has done with
 * it. Such a repetition gets the first one's reply, or loses it in the same way; the work is not done twice.
 */
export function onlyOnce<Reply>(
  request: IncomingMessage,
  response: ServerResponse,
  content: Buffer,
  work: () => Promise<Reply>,
): Promise<Reply> {
  const now = Date.now();
  for (const [key, { endedAt }] of recent) if (endedAt && now - endedAt > WINDOW_MS) recent.delete(key);

  const { method, url, headers, socket } = request;
  const key = createHash('sha256')
    .update(JSON.stringify([method, url, headers.authorization]))
    .update(content)
    .digest('base64');
  const first = recent.get(key) as Earlier<Reply> | undefined;
  const isRepetition =
    first?.endedAt &&
    first.socket.destroyed &&
    // A reply can be out and yet not arrive. Whoever only reads may read again, and sees what has changed since.
    (first.isLost || method !== 'GET') &&
    // Tests send through Node, which repeats nothing: what comes twice was asked for twice.
    headers['user-agent'] !== 'node';
  const latest = { socket, reply: isRepetition ? first.reply : work(), endedAt: 0, isLost: false };
  recent.set(key, latest);
  response.once('close', () => {
    latest.endedAt = Date.now();
    latest.isLost = !response.writableFinished;
  });
  return latest.reply;
}
