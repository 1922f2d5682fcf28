import {
  getCities,
  getCustomerStatus,
  getHarimOtp,
  registerDefineCustomer,
  resetInternetBankPassword,
  searchCities,
  signupBankUser,
  type AuthenticationInfo,
  type DefineCustomerRequest,
} from '@/api/accountOpening';
import { getDeposits } from '@/api/bankDeposits';
import { getNewTokens, getOauthUrl } from '@/api/bankSignIn';
import { LumekoModule } from '@/core/platform/identityModule';
import { settings } from '@/core/settings';
import { userAccountStore } from '@/core/stores/userAccount';
import { passBankLogin, signInAtBank } from '@/testing/passBankLogin';
import { logIn, ownersBackend, signIn } from '@/testing/testSession';
import { bankCards, expDateOf } from './cards';
import { bankCustomers } from './customers';
import { balanceOf } from './ledger';
import { OPENING_COMMISSION } from './opening';

const backend = ownersBackend();

/** Proves to be the person with this national code, and signs for the app's user. */
async function prove(identityPerson: string): Promise<AuthenticationInfo> {
  backend.set({ identityPerson });
  await LumekoModule.enroll('fa-IR', settings.identityConfiguration, 'SOBRAT', '{}', null, true, false);
  const rawData = userAccountStore.id;
  const { signedTextWithNationalCode: digitalSignature } = await LumekoModule.sign(rawData, 'fa-IR', 'SOBRAT');
  return { authenticationProviderType: 'LUMEKO', digitalSignature, rawData };
}

const unknown = '0081234562';
const order = (authenticationInfo: AuthenticationInfo): DefineCustomerRequest => ({
  activateContactInfo: { activate: false },
  authenticationInfo,
  createCustomerInfo: { birthLocationCode: 1001, issueLocationCode: 101, jobCode: '116', religionCode: 1 },
  inaugurateDepositInfo: {
    currency: 'IRR',
    depositBranchCode: '113',
    depositType: 455,
    investmentDepositDto: { interestSettlementDay: 7 },
  },
  registerCardInfo: { activate: true, address: 'تهران', postalCode: '1939613411' },
  trackingCode: userAccountStore.id,
});
const channelList = [{ id: '20' as const, name: 'INTERNET_BANK' as const }];

test('somebody unknown to the bank becomes a customer, signs up there, and finds the new deposit', async () => {
  const proof = await prove(unknown);
  const status = () => getCustomerStatus(1, proof);
  expect(await status()).toMatchObject({ data: { state: 'CREATE_CUSTOMER' } });
  expect(await registerDefineCustomer(1, order(proof))).toMatchObject({ success: true });
  expect(await status()).toMatchObject({ data: { state: 'SIGN_UP' } });
  // The answer was lost, and the user presses again.
  expect(await registerDefineCustomer(1, order(proof))).toMatchObject({ success: false });
  expect(bankCustomers.filter(({ nationalCode }) => nationalCode === unknown)).toHaveLength(1);

  const credentials = { authenticationInfo: proof, trackingCode: userAccountStore.id, channelList };
  const signUp = (username: string, password: string) => signupBankUser(1, { ...credentials, username, password });
  expect(await signUp('maryam.a', 'Long.enough1')).toMatchObject({ message: 'SERVER_BANK_USERNAME_TAKEN' });
  expect(await signUp('negar', 'short')).toMatchObject({ message: 'INTERNET_BANK_PASSWORD_PATTERN_TEXT' });
  expect(await signUp('negar', 'Long.enough1')).toMatchObject({ success: true });
  expect(await status()).toMatchObject({ data: { state: 'RESET_PASSWORD', username: 'negar' } });
  const reset = { ...credentials, username: 'negar', password: 'Pelora.1405' };
  // The device goes on signing, whoever holds it by now.
  backend.moveClock(601);
  expect(await resetInternetBankPassword(1, reset)).toMatchObject({ message: 'SERVER_PROOF_NEEDED' });
  await logIn('maryam@pelora.example');
  const { refreshToken } = (await signInAtBank(unknown, 'Long.enough1'))!.itemInfo!.result!;
  // Whoever wants a new password has often mistyped the old one, and needn't wait for that.
  const page = (await getOauthUrl(unknown))!.itemInfo!;
  for (let tries = 0; tries < 5; tries += 1) await passBankLogin(page, 'forgotten');
  expect(await resetInternetBankPassword(1, reset)).toMatchObject({ success: true });
  // Nor does whoever knew the old password stay in.
  expect(await getNewTokens('', refreshToken, 1)).toMatchObject({ message: 'SERVER_BANK_LOGIN_EXPIRED' });

  await signInAtBank(unknown);
  const beans = (await getDeposits(1))?.data?.result?.depositBeans;
  expect(beans).toMatchObject([{ depositNumber: expect.stringMatching(/^113-455-/), balance: 0 }]);
});

test('nobody opens an account in another one’s name', async () => {
  const proof = await prove(unknown);
  const [hash, nationalCode] = proof.digitalSignature!.split(':');
  const forged = [
    { ...proof, digitalSignature: `${hash}:0012345679` },
    { ...proof, digitalSignature: `${hash}0:${nationalCode}` },
    { ...proof, digitalSignature: undefined },
    { ...proof, rawData: 'user-reza' },
  ];
  for (const one of forged) {
    expect(await registerDefineCustomer(1, order(one))).toMatchObject({ message: 'SERVER_IDENTITY_NOT_PROVEN' });
  }
  // What was signed for one user of the app proves nothing for the next.
  await signIn('reza@pelora.example');
  expect(await getCustomerStatus(1, proof)).toMatchObject({ message: 'SERVER_IDENTITY_NOT_PROVEN' });
  expect(bankCustomers.some((customer) => customer.nationalCode === unknown)).toBe(false);
});

test('the commission is taken once, with a PIN for that card and that amount, or nothing is opened', async () => {
  const proof = await prove(unknown);
  const payer = '110-810-1034567-1';
  const held = bankCards.find(({ depositNumber }) => depositNumber === payer)!;
  const [card, expDate] = [{ pan: held._id, cvv2: '123' }, expDateOf(held)];
  const pay = (pin: string) =>
    registerDefineCustomer(1, { ...order(proof), processPaymentCardInfo: { ...card, expireDate: expDate, pin } });
  const askForPin = (amount: number) =>
    getHarimOtp(1, {
      paymentType: 'PAYMENT_SERVICE',
      cardInfo: { ...card, expDate },
      paymentDetail: { paymentServiceInfo: { paymentServiceId: '40' } },
      amount: String(amount),
    });
  const before = balanceOf(payer);
  expect(await askForPin(1000)).toMatchObject({ success: true });
  expect(await pay(backend.lastCode('09121234567')!)).toMatchObject({ success: false });
  await askForPin(OPENING_COMMISSION);
  expect(await pay('wrong')).toMatchObject({ message: 'SERVER_CODE_WRONG' });
  expect(await getCustomerStatus(1, proof)).toMatchObject({ data: { state: 'CREATE_CUSTOMER' } });
  expect(before - balanceOf(payer)).toBe(0);
  const pin = backend.lastCode('09121234567')!;
  expect(await pay(pin)).toMatchObject({ success: true });
  expect(await pay(pin)).toMatchObject({ success: false });
  expect(before - balanceOf(payer)).toBe(OPENING_COMMISSION);
});

test('the bank’s cities come page by page, and by a part of their name', async () => {
  const pages = await Promise.all([0, 1, 2].map((page) => getCities(page)));
  expect(pages.map((reply) => reply?.data?.result?.cities?.length)).toEqual([10, 10, 5]);
  const found = await searchCities(0, 'ا');
  expect(found?.data?.result?.totalRecords).toBeGreaterThan(10);
});
