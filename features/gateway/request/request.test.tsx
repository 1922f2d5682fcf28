import { act, cleanup, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import type { BankCustomerDetail } from '@/api/bankCustomer';
import type { DepositBean } from '@/api/bankDeposits';
import { t } from '@/core/translations/LanguageProvider';
import { press } from '@/testing/hand';
import { container, currentRoute, openArea, openTab } from '@/testing/openArea';
import { signInAtBank } from '@/testing/passBankLogin';
import { ownersBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';
import { CityFields } from './fields/CodeFields';
import { emptyDraft } from './draft/ipgRequestDraft';
import { readLandline } from './fields/requestNumbers';
import { prefilledParts } from './draft/startOfRequest';

const backend = ownersBackend();
const latest = { method: 'GET', path: '/ipg-registration/business-toranj' };

/** Goes as far as the question who applies. */
async function start() {
  await signInAtBank();
  openArea('RequestGatewayStack');
  await press(t('START_GATEWAY_REQUEST'));
  await waitFor(() => expect(currentRoute()).toBe('ChooseGatewayTypeScreen'));
}
const choosePerson = () => press(new RegExp(`^${t('ACTUAL')}`));
const shopName = () => screen.findByLabelText<HTMLInputElement>(new RegExp(`^${t('STORE_TITLE')}`));
const siteName = () => screen.findByLabelText<HTMLInputElement>(new RegExp(`^${t('BUSINESS_PERSIAN_TITLE')}`));
const next = () => press(t('APPLY_N_NEXT'));

test('what was corrected in an earlier application is there after a pause', async () => {
  await start();
  await choosePerson();
  await next();
  expect((await shopName()).value).toBe('قهوه‌فروشی ترنج');
  await userEvent.type(await shopName(), ' نو');
  await next();
  await userEvent.type(await siteName(), ' نو');
  await press(t('LATER'));
  await press(t('KEEP_AS_DRAFT'));
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));

  cleanup();
  await start();
  // The wrong card, and back.
  await press(new RegExp(`^${t('LEGAL')}`));
  await waitFor(() => expect(currentRoute()).toBe('RequestGatewayStep1Screen'));
  act(() => container.goBack());
  await choosePerson();
  await next();
  expect((await shopName()).value).toBe('قهوه‌فروشی ترنج نو');
  await next();
  expect((await siteName()).value).toMatch(/ نو$/);
  // Saving a step counts as no change when the user comes back to it.
  const site = await screen.findByLabelText(new RegExp(`^${t('WEBSITE')}`));
  await userEvent.clear(site);
  await userEvent.type(site, 'https://toranj.example');
  await next();
  await waitFor(() => expect(currentRoute()).toBe('RequestGatewayStep4Screen'));
  await press(t('LATER'));
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
});

test('another province takes the city away, and the same one again leaves it', async () => {
  const onChange = jest.fn();
  const Fields = () => <CityFields onChange={onChange} />;
  openTab(Fields);
  const choose = async (title: string, name: string) => {
    await press(new RegExp(`^${title}`));
    await userEvent.click((await screen.findAllByText(name)).at(-1)!);
  };
  await choose(t('STATE'), 'البرز');
  await choose(t('CITY'), 'کرج');
  await choose(t('STATE'), 'البرز');
  expect(onChange.mock.calls).toEqual([[null], [expect.any(String)]]);
  await choose(t('STATE'), 'اصفهان');
  expect(onChange).toHaveBeenLastCalledWith(null);
  expect(screen.queryByText('کرج')).toBeNull();
});

test('without an answer about an earlier application no other one begins', async () => {
  await start();
  for (const fault of [{ breaks: 'before' as const }, { status: 500 }]) {
    backend.failNext({ ...latest, ...fault });
    await choosePerson();
    await waitFor(() => expect(toastStore.messages.map(({ message }) => message)).toEqual([t('problem')]));
    expect(currentRoute()).toBe('ChooseGatewayTypeScreen');
    act(() => toastStore.removeMessage(t('problem')));
  }
  backend.failNext({ ...latest, status: 404 });
  await choosePerson();
  await waitFor(() => expect(currentRoute()).toBe('RequestGatewayStep1Screen'));
});

test('typed values stay, but not beside another person’s or another deposit’s', () => {
  const draft = emptyDraft();
  Object.assign(draft.personalInfo, { nationalCode: '1', homeAddress: 'Typed', phoneNumber: '11111111' });
  Object.assign(draft.bankInfo, { accountNumber: '110-455-1-1', branchTitle: 'Typed' });
  const begin = (depositNumber: string, code: string) => {
    const address = { postalAddress: 'Known', phoneNumber: '02188345678', postalCode: '9' };
    const customer = { code, birthDate: '1985-05-12T00:00:00IRST', certificateSerial: '7', addresses: [address] };
    const deposit = { depositNumber, ibanNumber: 'IR1' } as DepositBean;
    return prefilledParts('INDIVIDUAL', draft, deposit, '', customer as unknown as BankCustomerDetail);
  };
  expect(begin('110-455-1-1', '1')).toMatchObject({
    personalInfo: { homeAddress: 'Typed', phoneNumber: '11111111', birthDate: '1364-02-22', identitySerialNumber: '7' },
    bankInfo: { branchTitle: 'Typed', ibanNumber: 'IR1' },
  });
  expect(begin('0111-455-1-1', '2')).toMatchObject({
    personalInfo: { homeAddress: 'Known', nationalCode: '2' },
    bankInfo: { accountNumber: '0111-455-1-1', branchTitle: 'میدان فردوسی' },
  });
});

test.each([
  ['8834-56789', '88345678'],
  ['021 8834 5678', '88345678'],
])('a landline typed as %j is %j', (typed, landline) => expect(readLandline(typed)).toBe(landline));
