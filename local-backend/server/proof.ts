import { readableEmail } from '@/features/account/shared/contact';
import { namesNewAccount, newPayeesIn } from '@/features/account/shared/proof/newPayee';
import { logPayees, mayIn } from './businesses';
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

type Caller = Parameters<typeof checkProof>[0];

function notePayees(call: Caller, companyId: string, payees: readonly string[]) {
  if (!payees.length) return;
  checkProof(call);
  logPayees(companyId, call.user._id, payees);
}

/**
 * For cards and accounts that all customers of a business read from now on. Where they pay is for managers to say, as it is
 * with the payment methods themselves: an accountant could else write their own into each new invoice.
 */
export function checkPayee(call: Caller, companyId: string, payees: readonly string[]) {
  if (payees.length && !mayIn(companyId, call.user._id, 'UPDATE_COMPANY')) refuse('SERVER_PAYEE_FOR_MANAGERS', 403);
  notePayees(call, companyId, payees);
}

/** For texts that they all read. Others may name pages there. */
export function checkPayees(call: Caller, companyId: string, ...texts: Parameters<typeof newPayeesIn>) {
  const check = namesNewAccount(...texts) ? checkPayee : notePayees;
  check(call, companyId, newPayeesIn(...texts));
}
