import { runInAction } from 'mobx';
import { getUserCards } from '@/api/bankCards';
import { getDeposits, getDepositsAccountant, type DepositBean } from '@/api/bankDeposits';
import { bankMoment } from '@/core/request/neoBankApi';
import { businessStore } from '@/core/stores/business';
import { isPeloraDeposit } from '@/features/banking/shared/numbers/bankNumbers';
import { fetchUserBanks } from '@/features/banking/shared/connection/fetchUserBanks';
import { bankChanges } from '@/features/banking/shared/orders/bankChanges';
import { bankSession } from '@/session/bankSession';
import { cardsToShow, ownKindFirst } from './accountItems';
import { logDailyUniqueEvent } from './dailyEvent';
import { handleMultiAccount } from './replaceConnection';

/** With a higher balance than this, in rials, the app's own deposits count as used. */
const SMALL_BALANCE = 10_000_000;

interface Refusal {
  message?: string;
}

const failure = (reply?: Refusal) => new Error(reply?.message || 'problem');

/** Removes deposits and cards that may be out of date. */
function dropDeposits() {
  runInAction(() => {
    businessStore.updateHasFetchedBankDataBefore(false);
    bankSession.reset('allDeposits', 'selectedAccountDeposits', 'selectedAccountCards');
  });
}

async function loadDeposits(isSame: () => boolean, keepsDeposits: boolean): Promise<DepositBean[]> {
  const { _id = '', bankId, isAdmin } = businessStore.selectedBankDetailsObj;
  const reply = await (isAdmin ? getDeposits(bankId) : getDepositsAccountant(bankId, _id));
  const deposits = reply?.success ? reply.data?.result?.depositBeans : undefined;
  if (!isSame()) throw failure();
  if (!deposits || !(await handleMultiAccount(deposits, isSame))) {
    if (isSame() && !keepsDeposits) dropDeposits();
    throw failure(reply?.success ? undefined : reply);
  }
  return deposits;
}

async function countOwnDeposits(deposits: readonly DepositBean[]) {
  const own = deposits.filter(({ depositNumber }) => isPeloraDeposit(depositNumber));
  if (own.length === 0) return;
  const hasMore = own.some(({ balance }) => balance > SMALL_BALANCE);
  await logDailyUniqueEvent(hasMore ? 'pelora_has_more' : 'pelora_has_less');
}

/**
 * Fills the bank context with the deposits and cards that the business shows, which all bank screens go by. Raises why
 * there are no deposits, and when somebody else has come to the phone, or another business, since it began. Returns why
 * there are no cards.
 */
async function fetchBankingData(keepsDeposits: boolean): Promise<Error | undefined> {
  const isSame = bankMoment();
  // A colleague may have shared other deposits since, or the user may have taken the colleague's place.
  if (bankSession.state.bankAccounts.length === 0 || !businessStore.selectedBankDetailsObj.isAdmin) {
    await fetchUserBanks();
    if (!isSame()) throw failure();
  }
  const allDeposits = await loadDeposits(isSame, keepsDeposits);
  // Read only now, as connecting another customer changes it.
  const { accountDepositNumbers = [], bankId, isAdmin } = businessStore.selectedBankDetailsObj;
  const deposits = ownKindFirst(
    // Other members get only the deposits that the owner has shared with them.
    isAdmin ? allDeposits.filter(({ depositNumber }) => accountDepositNumbers.includes(depositNumber)) : allDeposits,
  );
  runInAction(() => {
    bankSession.set('allDeposits', allDeposits);
    bankSession.set('selectedAccountDeposits', deposits);
  });
  if (!isAdmin) return undefined;

  await countOwnDeposits(deposits);
  const reply = await getUserCards(bankId);
  if (!isSame()) throw failure();
  const cards = reply?.success ? reply.data?.result?.cardBeans : undefined;
  runInAction(() => {
    bankSession.set('selectedAccountCards', cardsToShow(cards ?? [], deposits));
    if (cards) bankSession.set('allCards', cards);
    bankSession.set('haveCardsFailed', !cards);
  });
  return cards ? undefined : failure(reply?.success ? undefined : reply);
}

/**
 * Loads the account, and again if something was done at the bank meanwhile, such as blocking a card. If the deposits
 * can't be loaded, the old ones are removed, unless the caller hides their balances. Raises also what couldn't be loaded of
 * the cards: the deposits are known then all the same.
 */
export async function loadAccount({ keepsDeposits = false } = {}): Promise<true> {
  let hasChanged: () => boolean;
  let cardFailure: Error | undefined;
  do {
    hasChanged = bankChanges();
    cardFailure = await fetchBankingData(keepsDeposits);
  } while (hasChanged());
  bankSession.findSources();
  // Without any deposits the next visit asks again.
  businessStore.updateHasFetchedBankDataBefore(bankSession.state.selectedAccountDeposits.length > 0);
  if (cardFailure) throw cardFailure;
  return true;
}
