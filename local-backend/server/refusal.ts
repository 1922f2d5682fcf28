import type { TextKey } from '@/core/texts/tables';

/** A text key, or a whole text that says of what it speaks: "Line 3: …". */
export type RefusalMessage = TextKey | `WAIT_NEW_OTP_${number}` | `${string}: ${string}` | { code: string };

/** Thrown by a route, and sent as a reply with `success` false. */
export class Refusal extends Error {
  constructor(
    readonly reason: RefusalMessage,
    readonly status: number,
    /** What the request has changed by then stays. */
    readonly keepsChanges = false,
  ) {
    super(JSON.stringify(reason));
  }
}

/** Ends the request with a message for the user; nothing that it has changed stays. */
export function refuse(reason: RefusalMessage, status = 400): never {
  throw new Refusal(reason, status);
}

/** Ends the request with a message for the user, yet keeps what it has changed, such as a count of wrong tries. */
export function refuseButKeep(reason: RefusalMessage, status = 400): never {
  throw new Refusal(reason, status, true);
}
