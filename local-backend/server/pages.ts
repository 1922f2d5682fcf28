import { readFileSync } from 'node:fs';
import { extname, join, resolve, sep } from 'node:path';
import { PDF_FONT_WOFF_DATA_URI } from '@/assets/pdfFont';
import { readStoredFile } from './files';
import { pdfOf } from './pdf';

export interface Page {
  type: string;
  content: string | Buffer;
  headers?: Record<string, string>;
}

const staticRoot = join(__dirname, 'static');

const types: Record<string, string> = {
  '.jpg': 'image/jpeg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.webm': 'video/webm',
};

/** Pictures, stored files and stand-ins for the company's web pages; nothing for any other path. */
export function findPage(path: string): Page | undefined {
  const [, area, ...rest] = path.split('/');
  const name = decodeURIComponent(rest.join('/'));
  if (area === 'static') return staticFile(name);
  if (area === 'files') return readStoredFile(name);
  if (area === 'web' && rest[0] === 'google-sign-in.js') return { type: 'text/javascript', content: googleScript };
  if (area === 'web' || area === 'pay') return { type: 'text/html; charset=utf-8', content: standIn(path) };
  return undefined;
}

/** The form with which neighbours testify to a business that has no work permit. */
const testimony = pdfOf('Testimony for a business', '', 'Business:', 'Address:', 'Neighbours, with signatures:');

function staticFile(name: string): Page | undefined {
  if (name === 'docs/esteshhad.pdf') return { type: 'application/pdf', content: testimony };
  // One clip stands in for all of the company's films.
  const file = resolve(staticRoot, name.startsWith('vids/') ? 'video/first-invoice.webm' : name);
  if (!file.startsWith(staticRoot + sep)) return undefined;
  try {
    return { type: types[extname(file)] ?? 'application/octet-stream', content: readFileSync(file) };
  } catch {
    return undefined;
  }
}

export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (letter) => `&#${letter.charCodeAt(0)};`);

/** Numbers as the readers of a page write them. */
export const digitsIn = (language: string, text: string) =>
  language === 'fa' ? text.replaceAll(/\d/g, (digit) => Number(digit).toLocaleString('fa')) : text;

/** Customers read the pages in it on phones without a good Persian face too. */
export const fontFace = `@font-face{font-family:IranSans;src:url(${PDF_FONT_WOFF_DATA_URI})}`;

export const frame = (title: string, body: string) => `<!doctype html>
<html lang="fa" dir="rtl">
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>${fontFace}body{font:16px/1.8 IranSans,Vazirmatn,Tahoma,sans-serif;margin:0;padding:48px 24px;text-align:center;color:#1f2a1f}
code{direction:ltr;unicode-bidi:isolate;background:#eef4ea;border-radius:8px;padding:4px 10px}</style>
${body}
</html>`;

const standIn = (path: string) =>
  frame(
    'Pelora',
    `<p>در نسخهٔ محلی، این صفحه جای یکی از صفحه‌های وب پلورا را می‌گیرد:</p>
<p><code>${escapeHtml(decodeURIComponent(path))}</code></p>
<p dir="ltr">This page stands in for one of Pelora’s web pages.</p>`,
  );

/** Does for the app what Google's script does, except that the user names the account, and nobody checks it. */
const googleScript = `window.google = { accounts: { id: {
  initialize: function (options) { this.callback = options.callback; },
  prompt: function (listener) {
    var email = window.prompt('Google (local): email?', 'maryam@pelora.example');
    if (email) this.callback({ credential: 'sample-google-token:' + email });
    listener({
      isSkippedMoment: function () { return false; },
      isDismissedMoment: function () { return true; },
      getDismissedReason: function () { return email ? 'credential_returned' : 'cancel_called'; },
    });
  },
} } };`;
