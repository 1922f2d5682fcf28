import { readableEmail } from '@/features/account/shared/contact';
import { newAccountsIn, newPayeesIn, newPayeesInDocument } from '@/features/account/shared/proof/newPayee';
import { logTexts, mayIn } from './businesses';
import { MINUTE, now } from './clock';
import { refuse } from './refusal';
import type { Route, SignedInCall } from './router';

/** How long a sign-in on a device shows that whoever holds it is its user. */
const PROOF_MINUTES = 10;
/** The same for whoever has just signed up and sets up a business: it has no customers yet whom somebody could lead elsewhere. */
const FIRST_MINUTES = 60;

/**
 * For what would give the account away, let somebody into a business or delete it: the user has signed in on this device a
 * moment ago. Whoever can get no code by an address or a number has nothing but the session.
 */
export const proven = <Reply, Body>(route: Route<Reply, Body>, check = checkProof): Route<Reply, Body> => ({
  ...route,
  answer: (call) => {
    check(call);
    return route.answer(call);
  },
});

/** The same for a change of the account itself, which is worth taking from its first minute on. */
export const provenForAccount = <Reply, Body>(route: Route<Reply, Body>) =>
  proven(route, (call) => checkSignIn(call, PROOF_MINUTES));

/** The same, for a route of which only some changes need it. */
export function checkProof(call: Caller) {
  const isNew = call.user.createDate > now() - FIRST_MINUTES * MINUTE;
  checkSignIn(call, isNew ? FIRST_MINUTES : PROOF_MINUTES);
}

type Caller = Pick<SignedInCall<''>, 'user' | 'session'>;

function checkSignIn({ user, session }: Caller, minutes: number) {
  const canProve = readableEmail(user.email) || user.mobileVerifiedAt;
  if (canProve && session.signedInAt < now() - minutes * MINUTE) refuse('SERVER_PROOF_NEEDED');
}

/**
 * For cards and accounts that all customers of a business read from now on. Where they pay is for managers to say, as it is
 * with the payment methods themselves: an accountant could else write their own into each new invoice.
 */
export function checkPayees(call: Caller, companyId: string, payees: readonly string[]) {
  if (!payees.length) return;
  if (!mayIn(companyId, call.user._id, 'UPDATE_COMPANY')) refuse('SERVER_PAYEE_FOR_MANAGERS', 403);
  checkProof(call);
}

/** For texts that they all read. Others may name pages there. */
export function checkTexts(call: Caller, companyId: string, ...texts: Parameters<typeof newPayeesIn>) {
  checkPayees(call, companyId, newAccountsIn(...texts));
  if (newPayeesIn(...texts).length > 0) checkProof(call);
  logTexts(companyId, call.user._id, ...texts);
}

/** For a document that its customer has already: whoever found the phone could have all open ones paid to their own card. */
export function checkPayeesOfDocument(call: Caller, ...texts: Parameters<typeof newPayeesInDocument>) {
  if (newPayeesInDocument(...texts).length > 0) checkProof(call);
}
