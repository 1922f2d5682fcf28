import type { ReferralStatus } from '@/api/bankServices';
import { runningCampaign } from '@/local-backend/campaigns';
import { collection, type Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { users, type User } from '@/local-backend/server/users';
import { bankCustomers, type BankCustomer } from './customers';
import { bankDeposits, BANKS_OWN_DEPOSIT, moveMoney } from './ledger';

/** For inviting somebody, and for having been invited. */
type Side = 'INVITER' | 'INVITEE';

/** Rials. */
const amounts: Record<Side, number> = { INVITER: 2_000_000, INVITEE: 1_000_000 };

/** A prize that was paid. */
interface Prize {
  /** Campaign, side and invited customer. Each side gets one prize for each invited customer, whoever claims it. */
  _id: string;
  campaignId: string;
  side: Side;
  /** The user who got it. */
  userId: string;
  amount: number;
}

const prizes = collection<Prize>('bankPrizes');

const prizeId = (campaignId: string, side: Side, invitedCif: string) => [campaignId, side, invitedCif].join('|');

const openDeposit = (cif: string) => bankDeposits.find((deposit) => deposit.cif === cif && deposit.status === 'OPEN');

/**
 * Those whom a user has invited, and who hold a deposit by now. The bank knows them by their mobile numbers, which they have
 * proven: else an account with a customer's number would bring its maker a prize.
 */
function invitedCustomers(user: Kept<User>, customer: Kept<BankCustomer>) {
  const invited = users.filter(({ invitedBy, mobileVerifiedAt }) => invitedBy === user._id && mobileVerifiedAt);
  const mobiles = new Set(invited.map(({ mobile }) => mobile));
  return bankCustomers.filter(({ _id, mobile }) => _id !== customer._id && mobiles.has(mobile) && openDeposit(_id));
}

interface Claimant {
  user: Kept<User>;
  customer: Kept<BankCustomer>;
  campaignId: string;
}

/** Those for whose invitation a prize can be claimed now, by their customer numbers. */
function eligibleCustomers(side: Side, { user, customer, campaignId }: Claimant): string[] {
  if (campaignId !== runningCampaign()?._id) refuse('SERVER_CAMPAIGN_OVER');
  let invited = user.invitedBy && openDeposit(customer._id) ? [customer] : [];
  if (side === 'INVITER') invited = invitedCustomers(user, customer);
  return invited.map(({ _id }) => _id).filter((cif) => !prizes.get(prizeId(campaignId, side, cif)));
}

export function prizeStatus(side: Side, claimant: Claimant): { referralStatus: ReferralStatus } {
  const { user, campaignId } = claimant;
  const eligible = eligibleCustomers(side, claimant);
  const claimed = prizes.filter(
    (prize) => prize.campaignId === campaignId && prize.side === side && prize.userId === user._id,
  );
  return {
    referralStatus: {
      invitedUsersCount:
        side === 'INVITER' ? users.filter(({ invitedBy }) => invitedBy === user._id).length : Number(!!user.invitedBy),
      claimedPrizesCount: claimed.length,
      eligiblePrizesCount: eligible.length,
      claimedPrizesAmount: claimed.reduce((sum, { amount }) => sum + amount, 0),
    },
  };
}

/** Pays one prize into a deposit. */
export function payPrize(side: Side, campaignId: string, invitedCif: string, userId: string, to: string) {
  const amount = amounts[side];
  prizes.put({ _id: prizeId(campaignId, side, invitedCif), campaignId, side, userId, amount });
  moveMoney({ from: BANKS_OWN_DEPOSIT, to, amount, description: 'جایزه جشنواره دعوت از دوستان' });
}

/** Pays all prizes that the customer can claim, each of them once. */
export function payPrizes(side: Side, claimant: Claimant) {
  const { user, customer, campaignId } = claimant;
  const eligible = eligibleCustomers(side, claimant);
  const to = openDeposit(customer._id)?._id;
  if (!eligible.length || !to) refuse('SERVER_NO_PRIZE');
  for (const cif of eligible) payPrize(side, campaignId, cif, user._id, to);
  return { message: 'SERVER_PRIZE_PAID' };
}
