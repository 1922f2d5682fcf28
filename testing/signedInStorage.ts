import { randomBytes } from 'node:crypto';
import { xchacha20poly1305 } from '@noble/ciphers/chacha.js';
import { bytesToHex, concatBytes, utf8ToBytes } from '@noble/ciphers/utils.js';

/** How the user has set the app. */
export interface Look {
  language?: 'fa' | 'en';
  theme?: 'dark' | 'light';
}

/** What a browser's storage holds on a device where the user of these credentials is signed in. */
export async function signedInStorage(
  backendUrl: string,
  credentials: { email: string; password: string },
  { language = 'fa', theme = 'light', timeZone }: Look & { timeZone?: string } = {},
): Promise<{ name: string; value: string }[]> {
  const deviceId = bytesToHex(randomBytes(16));
  const reply = await fetch(`${backendUrl}/api/v1/auth/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({
      ...credentials,
      device: { deviceId, deviceBrand: 'Chrome', deviceModel: 'Linux', deviceTimezone: timeZone },
    }),
  });
  const { data, message } = (await reply.json()) as { data?: Record<string, string>; message?: string };
  if (!data) throw new Error(`The local backend refused ${credentials.email}: ${message}`);
  await fetch(`${backendUrl}/api/v1/users/preferences`, {
    method: 'PUT',
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${data.token}` },
    body: JSON.stringify({ lang: language, theme }),
  });
  const direction = language === 'fa' ? 'rtl' : 'ltr';
  const record = {
    token: data.token,
    refreshToken: data.refreshToken,
    selectedLang: language,
    selectedLangDir: direction,
  };
  const key = randomBytes(32);
  const nonce = randomBytes(24);
  const text = xchacha20poly1305(key, nonce).encrypt(utf8ToBytes(JSON.stringify(record)));
  return [
    { name: 'pelora-cipher/key', value: bytesToHex(key) },
    { name: 'pelora-device/id', value: deviceId },
    { name: 'pelora-direction/dir', value: direction },
    { name: 'pelora-secure-storage/userAccountStore', value: bytesToHex(concatBytes(nonce, text)) },
  ];
}
