import type { IncomingMessage } from 'node:http';

const here = String.raw`(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$`;
const localHost = new RegExp(`^${here}`, 'i');
const localOrigin = new RegExp(`^https?://${here}`, 'i');

/**
 * Whether the request was meant for this machine by something on this machine, on any port. A browser lends its way to
 * the backend to every page that is open in it, and a foreign name can be made to lead here.
 */
export const isFromThisMachine = ({ headers }: IncomingMessage) =>
  localHost.test(headers.host ?? '') && (headers.origin === undefined || localOrigin.test(headers.origin));
