/*
 * Shows the bank's login page and takes the password that is posted to it. `findBankLoginPage`
 * looks up the login by the id in the path, shows the form for its customer, and after the right
 * password sends the browser back to the app with a code. The login must already exist in
 * `bankLogins`, and it serves only until it has a code or expires. A refused password brings the
 * same form back with a message from `faults`.
 */
import { now } from '@/local-backend/server/clock';
import { checkGuess } from '@/local-backend/server/guesses';
import { record } from '@/local-backend/server/input';
import { escapeHtml, type Page } from '@/local-backend/server/pages';
import { transaction } from '@/local-backend/server/records';
import { Refusal } from '@/local-backend/server/refusal';
import { isPasswordOf } from '@/local-backend/server/users';
import { bankCustomers } from './customers';
import { bankLogins, codeOfLogin, guesserOf } from './sessions';

/*
 * The partner bank's own login page, on which the app never sees the password:
 *
 *   /bank/login/{login's id}     asks for it, and sends the browser back to the app with `?code=`
 */

const page = (title: string, body: string) => `<!doctype html>
<html lang="fa" dir="rtl">
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
body{font:16px/1.8 Vazirmatn,Tahoma,sans-serif;margin:0;padding:48px 24px;color:#2a1a3f;background:#f6f3fb}
form{max-width:320px;margin:0 auto;display:grid;gap:16px}
h1{font-size:20px;margin:0}
input,button{font:inherit;padding:12px;border-radius:12px;border:1px solid #c8beeb;box-sizing:border-box;width:100%}
input{direction:ltr}
button{background:#501e78;color:#fff;border:0}
p{margin:0}.wrong{color:#b3261e}
</style>
${body}
</html>`;

/**
 * The same page for a login that is unknown, expired or already used, so it doesn't tell which of
 * them it was.
 */
const gone = page(
  'اورسانا تاول',
  '<form><h1>این صفحه دیگر معتبر نیست.</h1><p>به برنامه برگردید و دوباره وارد شوید.</p><p dir="ltr">This page no longer counts. Go back to the app and sign in again.</p></form>',
);

/** By the reason of the refusal. */
const faults = new Map<unknown, string>([
  ['SERVER_WRONG_PASSWORD', 'رمز عبور درست نیست. <span dir="ltr">Wrong password.</span>'],
  [
    'SERVER_TOO_MANY_WRONG_PASSWORDS',
    'رمز چند بار اشتباه وارد شد. دست‌کم یک دقیقه صبر کنید. <span dir="ltr">Too many wrong passwords. Wait for at least a minute.</span>',
  ],
]);

/**
 * The name is escaped because it comes from a record. `fault` goes in as it is, since the messages
 * in `faults` contain markup, so text from a request must not be passed there.
 */
const form = (name: string, fault = '') =>
  page(
    'ورود به اورسانا تاول',
    `<form method="post">
<h1>ورود به اورسانا تاول</h1>
<p>${escapeHtml(name)}</p>
${fault ? `<p class="wrong" role="alert">${fault}</p>` : ''}
<label>رمز عبور <span dir="ltr">Password</span>
<input name="password" type="password" autocomplete="off" autofocus required></label>
<button>ورود · Sign in</button>
</form>`,
  );

interface PageRequest {
  method: string;
  url: URL;
  body: unknown;
}

/** The login page, or the way back to the app; nothing for any other path. */
export function findBankLoginPage({
  method,
  url,
  body,
}: PageRequest): (Page & { status?: number; headers?: Record<string, string> }) | undefined {
  // The path starts with a slash, so the first piece is empty and skipped: /bank/login/abc gives
  // "", "bank", "login" and "abc".
  const [, area, kind, id] = url.pathname.split('/');
  if (area !== 'bank' || kind !== 'login') return undefined;
  const type = 'text/html; charset=utf-8';
  const login = bankLogins.get(id);
  const customer = bankCustomers.get(login?.cif);
  // A login that has its code is finished, so going back in the browser and posting again doesn't
  // yield another one.
  if (!login || !customer || login.code || login.expires < now()) return { type, content: gone, status: 410 };
  const ask = (fault?: string) => ({ type, content: form(`${customer.firstName} ${customer.lastName}`, fault) });
  if (method !== 'POST') return ask();
  // A body without a password in text form counts as an empty password and goes through
  // `checkGuess` like any other attempt.
  const password = record(body) && typeof body.password === 'string' ? body.password : '';
  try {
    // The code is made only if `checkGuess` returns without throwing, so this order is what ties
    // the code to the password.
    const code = transaction(() => {
      checkGuess(guesserOf(login), () => isPasswordOf(customer, password));
      return codeOfLogin(login);
    });
    // Status 303 makes the browser follow with a GET, so the posted password isn't sent on to the
    // app. As `?code=` is simply appended, `returnTo` must not have a query of its own.
    return { type, content: '', status: 303, headers: { Location: `${login.returnTo}?code=${code}` } };
  } catch (error) {
    // A refusal whose reason isn't in `faults` shows the form again without a message. Other
    // errors aren't the user's to solve and are passed on.
    if (error instanceof Refusal) return ask(faults.get(error.reason));
    throw error;
  }
}
