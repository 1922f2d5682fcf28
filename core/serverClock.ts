/** By how much the server's clock is ahead of the device's, which may be wrong by hours once its battery was empty. */
let ahead = 0;

/** Reads the server's time from a reply. Without the header the last one counts. */
export function readServerClock({ headers }: Response): void {
  const told = Date.parse(headers.get('Date') ?? '');
  if (told) ahead = told - Date.now();
}

/** The present moment for the server: by it what was sent is found among what the server has stored since. */
export const serverNow = () => Date.now() + ahead;
