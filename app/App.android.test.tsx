import { samplePassword } from '@/local-backend/sample/seed';
import { startBackend, type Backend } from '@/local-backend/startBackend';
import type { AndroidPhone } from '@/testing/androidPhone';
import { collectComplaints } from '@/testing/collectComplaints';

let backend: Backend;
let phone: AndroidPhone;
const complaints = collectComplaints();

beforeAll(async () => {
  backend = await startBackend();
  process.env.EXPO_PUBLIC_API_HOST = backend.url;
});
afterEach(() => phone.close());
afterAll(() => backend.close());

/** A start from nothing but what the phone has stored. */
async function startApp() {
  jest.resetModules();
  const { AndroidPhone: Phone } = require('@/testing/androidPhone') as typeof import('@/testing/androidPhone');
  const { App } = require('./App') as typeof import('./App');
  phone = new Phone();
  await phone.show(<App />);
  return (require('@/core/translations/LanguageProvider') as typeof import('@/core/translations/LanguageProvider')).t;
}

test('on Android a user signs in, and after a restart every area opens', async () => {
  let t = await startApp();
  await phone.press(t('START'));
  await phone.press(t('PASSWORD'));
  await phone.type(t('YOUR_EMAIL'), 'maryam@pelora.example');
  await phone.type(t('PASSWORD'), samplePassword);
  await phone.press(t('ENTER'));
  await phone.see('قهوه‌فروشی ترنج');
  expect([...phone.faults]).toEqual([]);
  await phone.close();

  t = await startApp();
  await phone.press(new RegExp(t('menu')));
  await phone.press(new RegExp(`- ${t('MANAGER')}`));
  await phone.see('Toranj Export');
  await phone.press(t('TEAM_MANAGEMENT'));
  await phone.see('رضا کریمی');
  await phone.press(t('BACK'));
  await phone.press(t('BUSINESS_MANAGEMENT'));
  await phone.press(t('BUSINESS_INFORMATION'));
  await phone.see('02188345678');
  await phone.press(t('BACK'));
  await phone.press(t('BUSINESS_SETTINGS'));
  await phone.press(new RegExp(t('numberFormat')));
  await phone.press(t('CLOSE'));
  await phone.press(t('BACK'));
  await phone.press(t('BACK'));

  await phone.press(new RegExp(t('menu')));
  await phone.press(t('support'));
  await phone.press(t('GUIDE_FIRST_STEPS'));
  await phone.press(t('CLOSE'));
  await phone.press(t('CHAT_WITH_SUPPORT'));
  await phone.press(t('INVITE_SUPPORT'));
  await phone.press(t('cancel'));
  await phone.press(t('BACK'));
  await phone.press(t('BACK'));

  await phone.press(t('PROFILE_INFO'));
  await phone.see('مریم احمدی');
  await phone.press(t('MY_PROFILE'));
  await phone.see(t('CHANGE_MY_PASSWORD'));
  await phone.press(t('BACK'));
  await phone.press(t('BACK'));

  await phone.press(t('VIEW_CALENDAR'));
  await phone.see('INV1001');
  await phone.press(new RegExp(t('SELECT_DATE')));
  await phone.press(t('tomorrow'));
  await phone.press(t('apply'));
  await phone.see('INV1006');

  await phone.press(t('BACK'));
  await phone.press(t('catalogue'));
  await phone.press(t('CREATE_CATALOG'));
  await phone.type(t('CATALOG_URL'), 'toranj');
  await phone.press(t('create'));
  await phone.press(t('CATALOG_ITEMS'));
  await phone.see('آسیاب دستی');
  await phone.press(t('BACK'));
  await phone.press(t('CATALOG_PAGE_INFO'));
  await phone.see(t('GO_BUSINESS_EDIT'));
  await phone.press(t('BACK'));
  await phone.press(t('CATALOG_PAGE_DESIGN'));
  await phone.see(t('CATALOG_SLIDES'));
  await phone.press(t('BACK'));
  await phone.press(t('CATALOG_SETTINGS'));
  await phone.press(new RegExp(t('OUT_OF_STOCK_RULE')));
  await phone.press(t('cancel'));
  await phone.press(t('BACK'));
  await phone.press(t('SHIPPING_METHODS'));
  await phone.press(t('CREATE_SHIPPING_METHOD'));
  await phone.press(t('CLOSE'));
  await phone.press(t('BACK'));
  await phone.press(t('QRCODE'));
  await phone.see(t('QR_COLOR'));
  expect([...phone.faults]).toEqual([]);
  expect(complaints).toEqual([]);
});
