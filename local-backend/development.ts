import { connect } from 'node:net';

/** Where the records lie during development. */
export const developmentFile = '.local/backend.db';

export const say = (line: string) => process.stdout.write(`${line}\n`);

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
