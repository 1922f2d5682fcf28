import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import { extname, join, normalize } from 'node:path';
import type { AddressInfo } from 'node:net';
import { gzipSync } from 'node:zlib';
import { BACKEND_PLACEHOLDER } from './appBuild';

const types: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.ico': 'image/x-icon',
  '.wasm': 'application/wasm',
};

/** Serves a browser build of the app that speaks to the given backend. */
export async function serveApp(folder: string, backendUrl: string): Promise<{ url: string; close: () => void }> {
  const texts: Record<string, Buffer> = {};
  const server = createServer(async ({ url = '/' }, response) => {
    const path = normalize(decodeURIComponent(url.split('?')[0]));
    // An address without a file's name opens the app, as "/banking" does when the bank leads back to it.
    const file = join(folder, extname(path) ? path : 'index.html');
    try {
      const type = types[extname(file)] ?? 'application/octet-stream';
      if (type.startsWith('text/')) {
        texts[file] ??= gzipSync((await readFile(file, 'utf8')).replaceAll(BACKEND_PLACEHOLDER, backendUrl));
        response.writeHead(200, { 'Content-Type': type, 'Content-Encoding': 'gzip' }).end(texts[file]);
      } else {
        response.writeHead(200, { 'Content-Type': type }).end(await readFile(file));
      }
    } catch {
      response.writeHead(404).end();
    }
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () => {
      server.closeAllConnections();
      server.close();
    },
  };
}
