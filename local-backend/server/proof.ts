import { readableEmail } from '@/features/account/shared/contact';
import { namesNewAccount, namesNewPayee } from '@/features/account/shared/proof/newPayee';
import { mayIn } from './businesses';
import { MINUTE, now } from './clock';
import { refuse } from './refusal';
import type { Route, SignedInCall } from './router';

/** How long a sign-in on a device shows that whoever holds it is its user. */
const PROOF_MINUTES = 10;

/**
 * For what would give the account away, let somebody into a business or delete it: the user has signed in on this device a
 * moment ago. Whoever can get no code by an address or a number has nothing but the session.
 */
export const proven = <Reply, Body>(route: Route<Reply, Body>): Route<Reply, Body> => ({
  ...route,
  answer: (call) => {
    checkProof(call);
    return route.answer(call);
  },
});

/** The same, for a route of which only some changes need it. */
export function checkProof({ user, session }: Pick<SignedInCall<''>, 'user' | 'session'>) {
  const canProve = readableEmail(user.email) || user.mobileVerifiedAt;
  if (canProve && session.signedInAt < now() - PROOF_MINUTES * MINUTE) refuse('SERVER_PROOF_NEEDED');
}

/**
 * For a card or an account that all customers of a business read. Where they pay is for managers to say, as it is with the
 * payment methods themselves: an accountant could else write their own into each new invoice.
 */
export function checkPayee(call: Parameters<typeof checkProof>[0], companyId: string) {
  if (!mayIn(companyId, call.user._id, 'UPDATE_COMPANY')) refuse('SERVER_PAYEE_FOR_MANAGERS', 403);
  checkProof(call);
}

/** For texts that they all read. */
export function checkPayees(
  call: Parameters<typeof checkProof>[0],
  companyId: string,
  ...texts: Parameters<typeof namesNewPayee>
) {
  if (namesNewAccount(...texts)) checkPayee(call, companyId);
  else if (namesNewPayee(...texts)) checkProof(call);
}
