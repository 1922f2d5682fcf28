import { samplePassword } from '@/local-backend/seed';
import { startBackend, type Backend } from '@/local-backend/server';
import type { AndroidPhone } from '@/scripts/androidPhone';

let backend: Backend;
let phone: AndroidPhone;

beforeAll(async () => {
  backend = await startBackend();
  process.env.EXPO_PUBLIC_API_HOST = backend.url;
});
afterEach(() => phone.close());
afterAll(() => backend.close());

async function startApp() {
  jest.resetModules();
  const { AndroidPhone: Phone } = require('@/scripts/androidPhone') as typeof import('@/scripts/androidPhone');
  const { App } = require('./App') as typeof import('./App');
  const { t } = require('./translations/LanguageProvider') as typeof import('./translations/LanguageProvider');
  phone = new Phone();
  await phone.show(<App />);
  return t;
}

test('x', async () => {
  const look = (place: string) => { const f = phone.faults(); if (f.length) process.stdout.write(`== ${place}\n` + [...new Set(f)].join('\n') + '\n'); };
  const t = await startApp();
  await phone.press(t('START'));
  look('landing');
  await phone.press(t('PASSWORD'));
  await phone.type(t('YOUR_EMAIL'), 'maryam@pelora.example');
  await phone.type(t('PASSWORD'), samplePassword);
  look('login');
  await phone.press(t('ENTER'));
  await phone.see('قهوه‌فروشی ترنج');
  look('home');
  await phone.press(new RegExp(t('menu')));
  look('menu');
  await phone.press(/ - /);
  await phone.see('Toranj Export');
  look('list');
  await phone.press(t('BUSINESS_MANAGEMENT'));
  await phone.press(t('BUSINESS_SETTINGS'));
  look('management');
  await phone.press(new RegExp(t('numberFormat')));
  look('settings');
  await phone.press(t('save'));
}, 60000);
