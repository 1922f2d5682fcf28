import { now } from '@/local-backend/server/clock';
import { record } from '@/local-backend/server/input';
import { escapeHtml, type Page } from '@/local-backend/server/pages';
import { transaction } from '@/local-backend/server/records';
import { isPasswordOf } from '@/local-backend/server/users';
import { bankCustomers } from './customers';
import { bankLogins, codeOfLogin } from './sessions';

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

const gone = page(
  'اورسانا تاول',
  '<form><h1>این صفحه دیگر معتبر نیست.</h1><p>به برنامه برگردید و دوباره وارد شوید.</p><p dir="ltr">This page no longer counts. Go back to the app and sign in again.</p></form>',
);

const form = (name: string, isWrong: boolean) =>
  page(
    'ورود به اورسانا تاول',
    `<form method="post">
<h1>ورود به اورسانا تاول</h1>
<p>${escapeHtml(name)}</p>
${isWrong ? '<p class="wrong" role="alert">رمز عبور درست نیست. <span dir="ltr">Wrong password.</span></p>' : ''}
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
  const [, area, kind, id] = url.pathname.split('/');
  if (area !== 'bank' || kind !== 'login') return undefined;
  const type = 'text/html; charset=utf-8';
  const login = bankLogins.get(id);
  const customer = bankCustomers.get(login?.cif);
  if (!login || !customer || login.code || login.expires < now()) return { type, content: gone, status: 410 };
  const isSent = method === 'POST';
  const password = record(body) && typeof body.password === 'string' ? body.password : '';
  if (!isSent || !isPasswordOf(customer, password)) {
    return { type, content: form(`${customer.firstName} ${customer.lastName}`, isSent) };
  }
  const code = transaction(() => codeOfLogin(login));
  return { type, content: '', status: 303, headers: { Location: `${login.returnTo}?code=${code}` } };
}
