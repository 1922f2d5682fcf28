import { developmentFile } from './development';
import { followTexts } from './freshTexts';
import { printCodes } from './server/codes';
import { startBackend } from './startBackend';

/** Starts the backend for whoever develops: it keeps its records, and prints the codes that it sends. */
export async function serve(port: number) {
  const backend = await startBackend({ port, file: developmentFile });
  followTexts();
  printCodes();
  return backend;
}
