import type * as api from '@/api/bankSignIn';
import { filled, optional, read, text } from '@/local-backend/server/input';
import { collection, newId } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { atBank, get, type Answers } from '@/local-backend/server/router';
import { beginLogin, customerOf, renewBankSession, startBankSession } from './sessions';

const { post } = atBank;

/** The address to which the login page returns: the app in a browser on this machine, else the app's own link. */
function returnAddress(origin: string | undefined): string {
  const isOfThisMachine = /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(origin ?? '');
  return isOfThisMachine ? `${origin}/banking` : 'ir.pelora.app://banking';
}

/** A sign-in to the web application that waits for the phone's approval. */
interface WebLogin {
  _id: string;
  signature: string;
  approvedBy?: string;
}

const webLogins = collection<WebLogin>('webLogins');

/** For developers and tests: somebody shows a QR code on the web. */
export function beginWebLogin() {
  const { _id: sessionId, signature } = webLogins.put({ _id: newId(), signature: newId() });
  return { sessionId, signature };
}

export const bankSignInRoutes: Answers<typeof api, 'bankLogin' | 'getAvailableBanks'> = {
  getOauthUrl: get('/neobank/general/login-oauth-url', ({ user, query, origin, headers }) => {
    const login = beginLogin(user, query.nationalCode ?? '', returnAddress(headers.origin));
    return { itemInfo: `${origin}/bank/login/${login._id}` };
  }),
  oauthGetToken: post('/neobank/general/login-oauth', (call) =>
    startBankSession(call, call.user, read(call.body, { code: filled }).code),
  ),
  getNewTokens: post('/neobank/general/refresh-token', (call) =>
    renewBankSession(call, call.user, read(call.body, { refreshToken: filled }).refreshToken),
  ),
  verifyQRLogin: post('/neobank/qr-login/verify', (call) => {
    const customer = customerOf(call);
    const { sessionId, signature } = read(call.body, { sessionId: text, signature: optional(text) });
    const login = webLogins.get(sessionId);
    if (!login || login.approvedBy || login.signature !== signature) refuse('SERVER_BANK_LOGIN_EXPIRED');
    webLogins.put(login, { approvedBy: customer._id });
  }),
};
