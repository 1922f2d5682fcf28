import { escapeHtml, frame, type Page } from '@/local-backend/server/pages';

/*
 * Stand-ins for those of the company's pages that talk with the app:
 *
 *   /web/live-chat                  the support chat, which learns from the app who writes
 *   /web/chat?user_email=           the one of the other builds, which reads it in its address
 *   /web/merva                      the tax hub, to which the app hands over the session
 *   /web/site/rules, …/guides/…     pages of the website, with the marks of what the app hides
 */

/** The page at this path, or nothing for any other. */
export function findCompanyPage(path: string): Page | undefined {
  const [, web, area, ...rest] = path.split('/');
  if (web !== 'web') return undefined;
  const content =
    area === 'live-chat' || area === 'chat'
      ? chatPage
      : area === 'merva'
        ? hubPage
        : area === 'site'
          ? sitePage(rest.filter(Boolean))
          : undefined;
  return content ? { type: 'text/html; charset=utf-8', content } : undefined;
}

const chatLook = `<style>
li{list-style:none;margin:8px 0;padding:8px 16px;border-radius:16px;background:#eef4ea;text-align:start;overflow-wrap:anywhere}
li.own{background:#dfe9f7}ul{padding:0}form{display:flex;gap:8px}input{flex:1;min-width:0}
input,button{font:inherit;padding:8px 12px;border-radius:12px;border:1px solid #9aa59a}</style>`;

/** Shows what the support team would see of the user, and answers every message. */
const chatPage = frame(
  'Support chat',
  `${chatLook}<p id="greeting">گفت‌وگوی پشتیبانی (نسخهٔ محلی)</p>
<ul id="talk" aria-live="polite"></ul>
<form><input name="message" aria-label="پیام" placeholder="پیام خود را بنویسید" autocomplete="off"><button>فرستادن</button></form>
<script>
function say(text, kind) {
  var line = document.createElement('li');
  line.className = kind || '';
  line.dir = 'auto';
  line.textContent = text;
  document.getElementById('talk').append(line);
}
window.Goftino = {
  setUser: function (user) {
    document.getElementById('greeting').textContent = 'سلام، ' + user.name;
    ['email', 'phone', 'tags'].forEach(function (fact) { say(fact + ': ' + user[fact]); });
  }
};
var email = new URLSearchParams(location.search).get('user_email');
if (email !== null) say('email: ' + email);
document.forms[0].addEventListener('submit', function (event) {
  event.preventDefault();
  var field = event.target.elements.message;
  if (!field.value.trim()) return;
  say(field.value, 'own');
  field.value = '';
  setTimeout(say, 500, 'پیام شما رسید. در نسخهٔ محلی کسی آن را نمی‌خواند.');
});
window.dispatchEvent(new Event('goftino_ready'));
</script>`,
);

/**
 * Keeps a session of its own, "mervaToken", and asks for no other as long as it has one: whoever leaves it there shows
 * the next user the invoices of the one before. So the hub drops it itself where its address names another user. Without
 * it, the hub takes the business and the token that the app has given the window or its storage.
 */
const hubPage = frame(
  'Merva',
  `${chatLook}<h1>سامانه مودیان (نسخهٔ محلی)</h1>
<p id="session"></p>
<form hidden><input name="email" type="email" aria-label="ایمیل" placeholder="ایمیل" autocomplete="username">
<input name="password" type="password" aria-label="رمز عبور" placeholder="رمز عبور" autocomplete="current-password"><button>ورود</button></form>
<p><button id="close">بستن</button></p>
<script>
function ask(path, token, body) {
  return fetch('/api/v1' + path, {
    method: body ? 'POST' : 'GET',
    headers: { 'Content-Type': 'application/json', Authorization: 'Bearer ' + token },
    body: body && JSON.stringify(body)
  }).then(function (response) { return response.json(); });
}
function findSession() {
  var user = new URLSearchParams(location.search).get('user');
  if (user && user !== localStorage.getItem('mervaUser')) {
    localStorage.removeItem('mervaToken');
    localStorage.setItem('mervaUser', user);
  }
  var own = localStorage.getItem('mervaToken');
  if (own) return JSON.parse(own);
  var companyId = window.peloraCompanyId || localStorage.getItem('peloraCompanyId');
  var token = window.peloraToken || localStorage.getItem('peloraToken');
  return companyId && token ? { companyId: companyId, token: token } : undefined;
}
function open(session) {
  return Promise.all([
    ask('/users/profile', session.token),
    ask('/company/detail/' + encodeURIComponent(session.companyId), session.token)
  ]).then(function (replies) {
    if (!replies[0].success || !replies[1].success) return signOut();
    localStorage.setItem('mervaToken', JSON.stringify(session));
    document.forms[0].hidden = true;
    document.getElementById('session').textContent = replies[0].info.fullname + '، ' + replies[1].info.name;
  });
}
function signOut() {
  localStorage.removeItem('mervaToken');
  document.forms[0].hidden = false;
  document.getElementById('session').textContent = 'برای دیدن صورت‌حساب‌ها وارد شوید.';
}
document.forms[0].addEventListener('submit', function (event) {
  event.preventDefault();
  var fields = event.target.elements;
  var device = { deviceId: 'merva', deviceBrand: 'Merva', deviceModel: '' };
  ask('/auth/login', '', { email: fields.email.value, password: fields.password.value, device: device })
    .then(function (reply) {
      if (!reply.success) return signOut();
      return ask('/company/list', reply.data.token).then(function (list) {
        return open({ companyId: list.items.length ? list.items[0]._id : '', token: reply.data.token });
      });
    });
});
document.getElementById('close').addEventListener('click', function () {
  var message = JSON.stringify({ action: 'closeScreen' });
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message);
  else parent.postMessage(message, '*');
});
var found = findSession();
if (found) open(found); else signOut();
</script>`,
);

const titles: Record<string, string> = {
  rules: 'قوانین پلورا',
  'pelora-pay-rules': 'قوانین پلوراپی',
  'open-account-rules': 'قوانین افتتاح حساب',
  guides: 'راهنما',
};

/** Inside the app, its menu and its foot go, and the text moves up to the top. */
function sitePage([area, ...rest]: string[]) {
  if (!Object.hasOwn(titles, area ?? '')) return undefined;
  const title = titles[area];
  const address = escapeHtml([area, ...rest].map(decodeURIComponent).join('/'));
  const paragraph = '<p>این متن در نسخهٔ محلی جای متن اصلی وب‌سایت را می‌گیرد.</p>';
  return frame(
    title,
    `<nav class="should-hide-in-app"><a href="/web/site/rules">قوانین</a> · <a href="/web/site/guides">راهنما</a></nav>
<main class="e-con-inner" style="padding-top:120px"><h1 class="should-show-in-app">${title}</h1>
<p><code>${address}</code></p>${paragraph.repeat(12)}</main>
<footer class="should-hide-in-app">pelora.example</footer>`,
  );
}
