import { connect } from 'node:net';

/** Where the records lie during development. */
export const developmentFile = '.local/backend.db';

export const say = (line: string) => process.stdout.write(`${line}\n`);

/** What the system or the database says of a disk that is full or takes no writes. */
const DISK_FAULT = /^(E[A-Z]+|SQLITE_(FULL|READONLY|CANTOPEN|IOERR).*)$/;

/** Ends with the one line that helps when the disk is at fault. */
export function endForFile(error: unknown): never {
  const { code, message } = error as NodeJS.ErrnoException;
  if (!DISK_FAULT.test(code ?? '')) throw error;
  say(`The local backend can't work with ${developmentFile}: ${message}`);
  process.exit(1);
}

/** The first port from this one on at which nothing answers. */
export async function freePort(port: number): Promise<number> {
  const isTaken = await new Promise((resolve) => {
    const socket = connect({ port, host: 'localhost' }, () => {
      socket.destroy();
      resolve(true);
    });
    socket.once('error', () => resolve(false));
  });
  return isTaken ? freePort(port + 1) : port;
}
