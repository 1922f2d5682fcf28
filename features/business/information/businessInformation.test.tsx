import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { getCompanyDetails, updateCompany } from '@/api/company';
import { businessStore } from '@/core/stores/business';
import type { Company } from '@/core/stores/types';
import { t } from '@/core/translations/LanguageProvider';
import { openArea } from '@/testing/openArea';
import { signIn, testBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';

const shop = 'business-toranj';
const exporter = 'business-export';
const mockPicture = `data:image/png;base64,${btoa('\x89PNG\r\n\x1a\n')}`;

jest.mock('@/core/platform/pictures/pickImage', () => ({
  askForPhotos: async () => true,
  pickImage: async () => ({ uri: mockPicture, width: 1, height: 1, fileName: 'picture.png', type: 'image/png' }),
}));

const backend = testBackend();

async function open(email: string, businessId = shop) {
  backend.reset();
  await signIn(email, businessId);
  const loaded = (await getCompanyDetails(businessId))!.info!;
  openArea('BusinessStack', { screen: 'BusinessInformationScreen' });
  await screen.findByText(t('BASIC_INFO'));
  backend.clearRequests();
  return loaded;
}

async function retype(label: string, text: string) {
  const field = screen.getByLabelText(new RegExp(`^${label}`), { selector: 'input' });
  await userEvent.clear(field);
  if (text) await userEvent.type(field, text);
}
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name, hidden: true }));
const changes = () => backend.requests().filter(({ method }) => method !== 'GET');
const lastToast = () => toastStore.messages.at(-1)?.message;

/** Saves, waits for the outcome, and answers the record that was sent. */
async function save(outcome: string): Promise<Company> {
  toastStore.messages = [];
  await press(t('SAVE_CHANGES'));
  await waitFor(() => expect(lastToast()).toBe(t(outcome)));
  return changes().findLast(({ path }) => path.startsWith('/company/update'))?.body as Company;
}

test('a manager changes some fields, and every other one is sent as it was loaded', async () => {
  const loaded = await open('maryam@pelora.example');
  await retype(t('businessName'), 'ترنج نو');
  await retype(t('phoneNumber'), '۰۲۱۸۸');
  await retype(t('telegramUsername'), 'toranj');
  const socialNetworks = [...loaded.socialNetworks!, { title: 'Telegram', link: 'toranj' }];
  expect(await save('SERVER_BUSINESS_SAVED')).toEqual({ ...loaded, name: 'ترنج نو', phone: '02188', socialNetworks });
  expect(changes()).toHaveLength(1);
  expect(businessStore.selectedBusinessData?.name).toBe('ترنج نو');

  await retype(t('businessName'), '');
  await save('enterNameError');
  expect(changes()).toHaveLength(1);
});

test('what a colleague has changed meanwhile stays, and is shown', async () => {
  const loaded = await open('maryam@pelora.example');
  const [first, ...others] = loaded.socialNetworks!;
  const theirs = { phone: '02177', socialNetworks: [{ ...first, link: 'theirs' }, ...others] };
  await updateCompany(shop, { ...loaded, ...theirs });
  await retype(t('businessName'), 'ترنج نو');
  await retype(t('telegramUsername'), 'ours');
  expect(await save('SERVER_BUSINESS_SAVED')).toMatchObject({
    name: 'ترنج نو',
    phone: '02177',
    socialNetworks: [...theirs.socialNetworks, { title: 'Telegram', link: 'ours' }],
  });
  await screen.findByDisplayValue('02177');
});

test('a link is found under a name in other letters, and typing goes on from it', async () => {
  backend.reset();
  await signIn('maryam@pelora.example', shop);
  const stored = (await getCompanyDetails(shop))!.info!;
  await updateCompany(shop, { ...stored, socialNetworks: [{ title: 'telegram', link: 'toranj' }] });
  openArea('BusinessStack', { screen: 'BusinessInformationScreen' });
  const field = await screen.findByLabelText(new RegExp(`^${t('telegramUsername')}`), { selector: 'input' });
  await waitFor(() => expect(field).toHaveProperty('value', 'toranj'));
  await userEvent.type(field, '2');
  expect((await save('SERVER_BUSINESS_SAVED')).socialNetworks).toEqual([{ title: 'telegram', link: 'toranj2' }]);
});

test('other roles read the same record and change nothing', async () => {
  await open('reza@pelora.example');
  expect(screen.getByText('قهوه‌فروشی ترنج')).toBeTruthy();
  expect(screen.queryAllByRole('textbox')).toEqual([]);
  expect(screen.queryByRole('button', { name: t('SAVE_CHANGES') })).toBeNull();
  expect(screen.queryByRole('button', { name: t('removePicture') })).toBeNull();
});

test('details that could not be loaded can be asked for again, and what was typed meanwhile stays', async () => {
  backend.reset();
  await signIn('maryam@pelora.example', shop);
  backend.failNext({ path: `/company/detail/${shop}`, status: 500 });
  openArea('BusinessStack', { screen: 'BusinessInformationScreen' });
  const retry = await screen.findByRole('button', { name: t('RETRY') });
  await retype(t('businessName'), 'ترنج نو');
  await userEvent.click(retry);
  await waitFor(() => expect(screen.queryByRole('button', { name: t('RETRY') })).toBeNull());
  expect(screen.getByDisplayValue('ترنج نو')).toBeTruthy();
});

test('a picked seal is stored, and goes when it is removed', async () => {
  await open('maryam@pelora.example', exporter);
  await press(t('COMPANY_SEAL'));
  await press(t('GALLERY'));
  await waitFor(() => expect(screen.getAllByRole('button', { name: t('removePicture') })).toHaveLength(2));
  await save('SERVER_BUSINESS_SAVED');
  const { sealUrl } = (await getCompanyDetails(exporter))!.info!;
  expect(await (await fetch(sealUrl!)).text()).toContain('PNG');

  await userEvent.click(screen.getAllByRole('button', { name: t('removePicture') })[1]);
  backend.failNext({ path: `/company/${exporter}/seal`, method: 'DELETE', breaks: 'after' });
  await save('SERVER_BUSINESS_SAVED');
  expect((await getCompanyDetails(exporter))!.info!.sealUrl).toBe('');
});

test('a logo picked for a business without one outlives the next save', async () => {
  await open('mahsa@pelora.example', 'business-mahsa');
  await press(t('businessLogo'));
  await press(t('GALLERY'));
  await screen.findByRole('button', { name: t('removePicture') });
  await save('SERVER_BUSINESS_SAVED');
  await save('SERVER_BUSINESS_SAVED');
  expect((await getCompanyDetails('business-mahsa'))!.info!.logoUrl).not.toBe('');
});

test.each([
  ['upload', '/media/images/company-signature'],
  ['link', `/company/${shop}/signature`],
])('the user is told when the %s of an image fails, while the record is saved', async (_, path) => {
  await open('maryam@pelora.example');
  await press(t('signature'));
  await press(t('GALLERY'));
  await waitFor(() => expect(screen.getAllByRole('button', { name: t('removePicture') })).toHaveLength(2));
  await retype(t('businessName'), 'ترنج ۲');
  backend.failNext({ path, status: 400 });
  await save('cantUpload');
  expect(businessStore.selectedBusinessData?.name).toBe('ترنج ۲');

  backend.failNext({ path: `/company/update/${shop}`, status: 400 });
  await save('businessUpdateProblem');
});

test('without its details, the form shows what the list of businesses holds', async () => {
  backend.reset();
  await signIn('maryam@pelora.example', shop);
  backend.failNext({ path: `/company/detail/${shop}`, status: 403, body: { success: false, message: 'SERVER_FAULT' } });
  openArea('BusinessStack', { screen: 'BusinessInformationScreen' });
  await screen.findByDisplayValue('قهوه‌فروشی ترنج');
  expect(lastToast()).toBe(t('SERVER_FAULT'));
});
