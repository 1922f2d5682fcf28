import { getUserProfile, updateUserMobile } from '@/api/account';
import { getDeposits, getDepositStatement } from '@/api/bankDeposits';
import {
  checkRefereeStatus,
  checkReferrerStatus,
  checkTolvar,
  enableTolvar,
  getBranches,
  inviteeClaim,
  inviterClaim,
  openDeposit,
  type DepositOpeningRequest,
} from '@/api/bankServices';
import {
  checkIfUserCanSubmitReferral,
  getCurrentCampaign,
  getReferralInfo,
  submitReferralCode,
  validateCampaignCode,
} from '@/api/referral';
import { transaction } from '@/local-backend/server/records';
import { users } from '@/local-backend/server/users';
import { signInAtBank } from '@/testing/passBankLogin';
import { logIn, testBackend } from '@/testing/testSession';
import { availableOf, balanceOf, bankDeposits, bankLines } from './ledger';

const source = '110-456-1034567-1';
const closed = '110-810-1034567-2';
const another = '110-810-1056789-1';
const wanted: DepositOpeningRequest = {
  currency: 'IRR',
  depositType: 455,
  sameSignatureDepositNumber: source,
  withdrawableAmount: '750000',
  withdrawableDeposit: source,
  branchCode: '113',
  investmentDeposit: { interestSettlementDay: 15, interestToDepositNumber: '110-455-1034567-1' },
};
const backend = testBackend();

beforeEach(async () => {
  backend.reset();
  await logIn('maryam@pelora.example');
  await signInAtBank();
});

test('a deposit is opened with its first amount, and is among the customer’s deposits at once', async () => {
  const before = balanceOf(source);
  expect(await openDeposit(1, wanted)).toMatchObject({ success: true, data: { result: '113-455-1034567-1' } });
  expect(before - balanceOf(source)).toBe(750_000);
  const [deposits, statement] = await Promise.all([getDeposits(1), getDepositStatement(1, '113-455-1034567-1', 0, {})]);
  expect(deposits?.data?.result?.depositBeans?.at(-1)).toMatchObject({
    depositNumber: '113-455-1034567-1',
    balance: 750_000,
    depositStatus: 'OPEN',
  });
  expect(statement?.data?.result?.statementBeans).toMatchObject([{ transferAmount: 750_000, balance: 750_000 }]);

  const codes = [' norooz20 ', 'WRONG'].map((campaignCode) => ({ ...wanted, campaignCode }));
  expect(await openDeposit(1, codes[0])).toMatchObject({
    data: { result: '113-455-1034567-2', campaignExecutionMessage: 'CAMPAIGN_CODE_SUCCESS' },
  });
  expect(await openDeposit(1, codes[1])).toMatchObject({
    data: { result: '113-455-1034567-3', campaignExecutionMessage: 'CAMPAIGN_CODE_REFUSED' },
  });
});

test('what the bank refuses opens nothing and moves nothing', async () => {
  const state = () => [bankDeposits.length, bankLines.length];
  const before = state();
  const interest = { interestSettlementDay: 15, interestToDepositNumber: source };
  const refused: [Partial<DepositOpeningRequest>, string][] = [
    [{ depositType: 456 }, 'SERVER_DEPOSIT_NOT_OFFERED'],
    [{ currency: 'USD' }, 'SERVER_DEPOSIT_NOT_OFFERED'],
    [{ withdrawableAmount: '499999' }, 'SERVER_OPENING_AMOUNT_WRONG'],
    [{ withdrawableAmount: '500000.5' }, 'SERVER_OPENING_AMOUNT_WRONG'],
    [{ withdrawableAmount: '99999999999999' }, 'SERVER_BALANCE_TOO_LOW'],
    [{ branchCode: '999' }, 'SERVER_BRANCH_UNKNOWN'],
    [{ investmentDeposit: { ...interest, interestSettlementDay: 31 } }, 'SERVER_INPUT_WRONG'],
    [{ investmentDeposit: { ...interest, interestToDepositNumber: another } }, 'SERVER_NOT_YOUR_DEPOSIT'],
    [{ sameSignatureDepositNumber: closed }, 'SERVER_DEPOSIT_NOT_OPEN'],
    [{ withdrawableDeposit: another }, 'SERVER_NOT_YOUR_DEPOSIT'],
  ];
  for (const [change, message] of refused) {
    expect(await openDeposit(1, { ...wanted, ...change })).toMatchObject({ success: false, message });
  }
  expect(state()).toEqual(before);
});

test('branches come page by page, and are found by name, code, city and address', async () => {
  const page = async (number: number, search?: string) => {
    const { branches = [], totalRecord } = (await getBranches(number, search))!.data!.result!;
    return [branches.map(({ code }) => code), totalRecord];
  };
  expect((await page(0))[1]).toBe(23);
  expect(await page(2)).toEqual([[211, 221, 231], 23]);
  expect(await page(0, '۱۱۳')).toEqual([[113], 1]);
  expect(await page(0, 'كرج')).toEqual([[121], 1]);
  expect(await page(0, 'چهارراه بزرگمهر')).toEqual([[142], 1]);
  expect(await page(0, 'هیچ')).toEqual([[], 0]);
});

test('messages about transactions are paid for once', async () => {
  const before = availableOf(bankDeposits.get(source)!);
  expect(await enableTolvar(1, another)).toMatchObject({ success: false, message: 'SERVER_NOT_YOUR_DEPOSIT' });
  expect(await enableTolvar(1, closed)).toMatchObject({ success: false, message: 'SERVER_SOURCE_NOT_OPEN' });
  expect((await checkTolvar(1))?.data?.result?.subscriptionActivated).toBe(false);
  expect(await enableTolvar(1, source)).toMatchObject({ success: true });
  expect(await enableTolvar(1, source)).toMatchObject({ success: false, message: 'SERVER_NOTICES_ALREADY_ON' });
  expect((await checkTolvar(1))?.data?.result?.subscriptionActivated).toBe(true);
  expect(before - availableOf(bankDeposits.get(source)!)).toBe(390_000);
});

test('each invitation brings one prize to either side', async () => {
  const { _id: campaign } = (await getCurrentCampaign())!.itemInfo!;
  const standing = async (check: typeof checkReferrerStatus) => {
    const status = (await check(1, campaign))!.referralStatus!;
    const { invitedUsersCount, claimedPrizesCount, eligiblePrizesCount, claimedPrizesAmount } = status;
    return [invitedUsersCount, claimedPrizesCount, eligiblePrizesCount, claimedPrizesAmount];
  };
  const main = '110-455-1034567-1';
  const before = balanceOf(main);
  expect(await standing(checkReferrerStatus)).toEqual([4, 1, 1, 2_000_000]);
  expect(await inviterClaim(1, campaign)).toMatchObject({ success: true, message: 'SERVER_PRIZE_PAID' });
  expect(await inviterClaim(1, campaign)).toMatchObject({ success: false, message: 'SERVER_NO_PRIZE' });
  expect(await standing(checkReferrerStatus)).toEqual([4, 2, 0, 4_000_000]);
  expect(balanceOf(main) - before).toBe(2_000_000);

  expect(await inviteeClaim(1, campaign)).toMatchObject({ success: false, message: 'SERVER_NO_PRIZE' });
  expect((await checkIfUserCanSubmitReferral())?.data?.canSubmitReferral).toBe(true);
  expect(await submitReferralCode('nobody')).toMatchObject({ message: 'SERVER_REFERRAL_CODE_UNKNOWN' });
  expect(await submitReferralCode(' noori405 ')).toMatchObject({ success: true });
  expect(await submitReferralCode('NOORI405')).toMatchObject({ message: 'SERVER_REFERRAL_SUBMITTED' });
  expect((await getReferralInfo())?.data?.isReferralSubmitted).toBe(true);
  expect(await standing(checkRefereeStatus)).toEqual([1, 0, 1, 0]);
  expect(await inviteeClaim(1, campaign)).toMatchObject({ success: true });
  expect(await standing(checkRefereeStatus)).toEqual([1, 1, 0, 1_000_000]);

  backend.set({ isReferralEnabled: false });
  expect((await getCurrentCampaign())?.itemInfo).toBeUndefined();
  expect(await checkReferrerStatus(1, campaign)).toMatchObject({ success: false, message: 'SERVER_CAMPAIGN_OVER' });
});

test('an account with a customer’s number, which its maker hasn’t proven, brings no prize', async () => {
  const { _id: campaign } = (await getCurrentCampaign())!.itemInfo!;
  await inviterClaim(1, campaign);
  const { referralCode } = (await getUserProfile())!.info!;
  await logIn('daniel@pelora.example');
  // A proven one stays: by it colleagues know who somebody is.
  expect(await updateUserMobile('09121110022')).toMatchObject({ success: false });
  transaction(() =>
    users.put(
      users.find(({ email }) => email.startsWith('daniel'))!,
      { mobileVerifiedAt: undefined },
    ),
  );
  expect(await updateUserMobile('09121110022')).toMatchObject({ success: true });
  expect(await submitReferralCode(referralCode!)).toMatchObject({ success: true });
  await logIn('maryam@pelora.example');
  expect(await inviterClaim(1, campaign)).toMatchObject({ message: 'SERVER_NO_PRIZE' });
});

test('a campaign code is valid as the home screen shows it', async () => {
  expect((await validateCampaignCode('NOROOZ20'))?.itemInfo?._id).toBeTruthy();
  expect(await validateCampaignCode('NOROOZ/21')).toMatchObject({ success: false });
});
