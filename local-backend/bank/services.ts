import type * as api from '@/api/bankServices';
import { selectedDepositToOpen } from '@/features/banking/shared/deposits/depositToOpen';
import { findPromotion } from '@/local-backend/campaigns';
import { now } from '@/local-backend/server/clock';
import { filled, number, optional, read, record, text } from '@/local-backend/server/input';
import { refuse } from '@/local-backend/server/refusal';
import { atBank, get, type Answers, type Call } from '@/local-backend/server/router';
import type { Kept } from '@/local-backend/server/records';
import type { User } from '@/local-backend/server/users';
import { matchesSearch } from '@/ui/text/matchesSearch';
import { bankBranches } from './branches';
import { bankCustomers } from './customers';
import { bankDeposits, BANKS_OWN_DEPOSIT, moveMoney } from './ledger';
import { payPrizes, prizeStatus } from './prizes';
import { customerOf, ownDeposit } from './sessions';

const { post } = atBank;

/** Rials, for the messages that tell of each transaction. */
const NOTICE_FEE = 390_000;

/** The one kind of deposit that the bank opens over the app. */
const offered = selectedDepositToOpen;

/** Opens a deposit with its first amount from another one, or refuses: no deposit is left without its money. */
function open(call: Call<string, api.DepositOpeningRequest> & { user: Kept<User> }) {
  const customer = customerOf(call);
  const sent = read(call.body, {
    currency: filled,
    depositType: number,
    sameSignatureDepositNumber: filled,
    withdrawableAmount: filled,
    withdrawableDeposit: filled,
    branchCode: filled,
    investmentDeposit: record,
    campaignCode: optional(text),
  });
  const interest = read(sent.investmentDeposit, { interestSettlementDay: number, interestToDepositNumber: filled });
  const { depositType, withdrawableDeposit, branchCode, campaignCode } = sent;
  if (depositType !== offered.depositType || sent.currency !== offered.currency) refuse('SERVER_DEPOSIT_NOT_OFFERED');
  const amount = /^\d+$/.test(sent.withdrawableAmount) ? Number(sent.withdrawableAmount) : 0;
  if (amount < offered.minimumApplicableAmount) refuse('SERVER_OPENING_AMOUNT_WRONG');
  if (!bankBranches.some(({ code }) => String(code) === branchCode)) refuse('SERVER_BRANCH_UNKNOWN');
  const day = interest.interestSettlementDay;
  if (!Number.isInteger(day) || day < 1 || day > 30) refuse('SERVER_INPUT_WRONG');
  for (const depositNumber of [
    withdrawableDeposit,
    sent.sameSignatureDepositNumber,
    interest.interestToDepositNumber,
  ]) {
    if (ownDeposit(customer, depositNumber).status !== 'OPEN') refuse('SERVER_DEPOSIT_NOT_OPEN');
  }

  const series = `${branchCode}-${depositType}-${customer._id}-`;
  const serial = bankDeposits.filter(({ _id }) => _id.startsWith(series)).length + 1;
  const { _id: depositNumber } = bankDeposits.put({
    _id: series + serial,
    cif: customer._id,
    title: 'سپرده کوتاه‌مدت پلورا',
    status: 'OPEN',
    openedAt: now(),
  });
  moveMoney({
    from: withdrawableDeposit,
    to: depositNumber,
    amount,
    description: `افتتاح سپرده ${depositNumber}`,
    toDescription: 'واریز اولیه برای افتتاح سپرده',
  });
  const campaignExecutionMessage = findPromotion(campaignCode ?? '')
    ? 'CAMPAIGN_CODE_SUCCESS'
    : 'CAMPAIGN_CODE_REFUSED';
  return { data: { result: depositNumber, ...(campaignCode && { campaignExecutionMessage }) } };
}

const claimant = (call: Call<'campaignId'> & { user: Kept<User> }) => ({
  user: call.user,
  customer: customerOf(call),
  campaignId: call.params.campaignId,
});

export const bankServiceRoutes: Answers<typeof api> = {
  checkTolvar: post('/neobank/setting/notification/info', (call) => ({
    data: {
      result: {
        subscriptionActivated: customerOf(call).hasNotices ?? false,
        activateCommissionInfo: { commissionAmount: { value: NOTICE_FEE } },
      },
    },
  })),
  enableTolvar: post('/neobank/setting/notification/activate', (call) => {
    const customer = customerOf(call);
    const { commissionDepositNumber } = read(call.body, { commissionDepositNumber: filled });
    const { _id: from } = ownDeposit(customer, commissionDepositNumber);
    if (customer.hasNotices) refuse('SERVER_NOTICES_ALREADY_ON');
    bankCustomers.put(customer, { hasNotices: true });
    moveMoney({ from, to: BANKS_OWN_DEPOSIT, amount: NOTICE_FEE, description: 'کارمزد فعال‌سازی پیامک تراکنش' });
  }),
  getBranches: post('/neobank/general/branches', ({ query }) => {
    const found = bankBranches.filter(({ code, name, address, city }) =>
      matchesSearch([code, name, city, address].join(' '), query.search ?? ''),
    );
    const start = Number(query.offset) || 0;
    const branches = found.slice(start, start + (Number(query.length) || 10));
    return { data: { result: { branches, totalRecord: found.length } } };
  }),
  openDeposit: post('/neobank/deposit/open', open),
  checkReferrerStatus: get('/neobank/referral/status/referrer/:campaignId', (call) =>
    prizeStatus('INVITER', claimant(call)),
  ),
  checkRefereeStatus: get('/neobank/referral/status/referree/:campaignId', (call) =>
    prizeStatus('INVITEE', claimant(call)),
  ),
  inviterClaim: get('/neobank/referral/referer/claim/:campaignId', (call) => payPrizes('INVITER', claimant(call))),
  inviteeClaim: get('/neobank/referral/referee/claim/:campaignId', (call) => payPrizes('INVITEE', claimant(call))),
};
