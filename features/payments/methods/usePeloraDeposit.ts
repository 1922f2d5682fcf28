import { useContext, useEffect, useState } from 'react';
import { getUserCards, type CardBean } from '@/api/bankCards';
import { getDeposits, getDepositsAccountant, type DepositBean } from '@/api/bankDeposits';
import { bankMoment } from '@/core/request/neoBankApi';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { isPeloraDeposit, toDepositForm } from '@/features/banking/shared/numbers/bankNumbers';
import { fetchUserBanks } from '@/features/banking/shared/connection/fetchUserBanks';
import { useBankSignIn } from '@/features/banking/shared/connection/useBankSignIn';
import { BankContext } from '@/session/BankContext';
import { bankSession } from '@/session/bankSession';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

/** The first of the app's own deposits that belongs to the business. */
const findDeposit = (deposits: readonly DepositBean[], connected: readonly string[] = []) =>
  deposits.find(({ depositNumber }) => isPeloraDeposit(depositNumber) && connected.includes(depositNumber));

/** The deposit's own card. Without one, customers may pay to the card of another such deposit. */
const findCard = (cards: readonly CardBean[], deposit: DepositBean | undefined) =>
  cards.find((card) => toDepositForm(card.depositNumber) === deposit?.depositNumber) ??
  cards.find((card) => isPeloraDeposit(card.depositNumber));

/** Loads the deposits into what the bank tab shares. False when the user has to sign in at the bank first. */
async function loadDeposits(): Promise<boolean> {
  const { _id, bankId, isAdmin } = businessStore.selectedBankDetailsObj;
  const isSame = bankMoment();
  // Other members can read the shared deposits without a bank session.
  const reply = await (isAdmin ? getDeposits(bankId) : getDepositsAccountant(bankId, _id ?? ''));
  const deposits = reply?.success ? reply.data?.result?.depositBeans : undefined;
  if (deposits && isSame()) bankSession.set('allDeposits', deposits);
  return Boolean(deposits);
}

/** False when nobody knows whether there are any: customers would then be shown an account without its card. */
async function loadCards(): Promise<boolean> {
  const { bankId, isAdmin } = businessStore.selectedBankDetailsObj;
  if (!isAdmin || bankSession.state.allCards.length) return true;
  const isSame = bankMoment();
  const reply = await getUserCards(bankId);
  const cards = reply?.success ? reply.data?.result?.cardBeans : undefined;
  if (cards && isSame()) bankSession.set('allCards', cards);
  return cards !== undefined;
}

/**
 * The business's deposit at the partner bank, with its card. Looks for it when the caller is first drawn, which can lead to
 * the bank's sign-in. For observers.
 */
export function usePeloraDeposit() {
  const { allDeposits, allCards } = useContext(BankContext);
  const [hasFailed, setHasFailed] = useState(false);
  const loading = useBusy({ isLeavable: true });
  const { handleLoginWithOauth, isHandlingOauth, signInDialogs } = useBankSignIn(async () => {
    if (await loadDeposits()) setHasFailed(!(await loadCards()));
  });

  const load = useLatestCallback(() =>
    loading.run(async (isHere) => {
      setHasFailed(false);
      const accounts = await fetchUserBanks();
      if (!accounts) {
        setHasFailed(true);
        return;
      }
      if (accounts.length > 1) businessStore.updateSelectedBankDetailsObj(accounts[0]);
      const hasDeposit = accounts.at(0)?.accountDepositNumbers.some(isPeloraDeposit);
      if (!hasDeposit) return;
      if (bankSession.state.allDeposits.length || (await loadDeposits())) setHasFailed(!(await loadCards()));
      else if (businessStore.selectedBankToken || !businessStore.selectedBankDetailsObj.isAdmin) setHasFailed(true);
      else if (isHere()) {
        ToastItAlert(t('ENTER_BANK_ACCOUNT'));
        await handleLoginWithOauth();
      }
    }),
  );
  useEffect(() => void load(), [load]);

  const connected = businessStore.selectedBankDetailsObj.accountDepositNumbers;
  const deposit = findDeposit(allDeposits, connected);
  return {
    isLoading: loading.isBusy || isHandlingOauth,
    hasFailed,
    /** The business has such a deposit, but the user has to sign in at the bank first. */
    mustSignIn: !allDeposits.length && Boolean(connected?.some(isPeloraDeposit)),
    deposit,
    card: findCard(allCards, deposit),
    reload: () => void load(),
    signInDialogs,
  };
}
