import { useContext, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { getDeposits, type DepositBean } from '@/api/bankDeposits';
import { bankMoment } from '@/core/request/neoBankApi';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { fetchUserBanks } from '@/features/banking/shared/connection/fetchUserBanks';
import { useBankSignIn } from '@/features/banking/shared/connection/useBankSignIn';
import { BankContext } from '@/session/BankContext';
import { bankSession } from '@/session/bankSession';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { chooseProductDeposit, productDepositsOf } from './chooseProductDeposit';

async function loadDeposits(): Promise<readonly DepositBean[] | undefined> {
  const isSame = bankMoment();
  const reply = await getDeposits(businessStore.selectedBankDetailsObj.bankId);
  const deposits = reply?.success && isSame() ? reply.data?.result?.depositBeans : undefined;
  if (deposits) bankSession.set('allDeposits', deposits);
  return deposits;
}

/**
 * The business's deposit at the partner bank, without which there is no gateway. Callers draw `dialogs`. For observers.
 *
 *     if (!(await checkConnection())) return;     // tells what is missing, and leads to the bank tab
 *     const deposit = await findDeposit();        // may lead to the bank's sign-in: the next press finds it
 */
export function usePartnerDeposit() {
  const navigation = useNavigation<AppNavigation>();
  const { bankAccounts, allDeposits } = useContext(BankContext);
  const [missing, setMissing] = useState<TextKey>();
  const loading = useBusy({ isLeavable: true });
  const { handleLoginWithOauth, isHandlingOauth, signInDialogs } = useBankSignIn(async () => {
    // After the sign-in a failure is only told: another sign-in wouldn't help.
    if (!(await loadDeposits())) ToastItAlert(t('problem'));
  });

  /** Whether the business is connected to the partner bank with such a deposit. Tells the user what is missing. */
  const checkConnection = async (): Promise<boolean> => {
    let failure = 'problem';
    const accounts = await fetchUserBanks((message) => {
      failure = message;
    });
    if (!accounts) ToastItAlert(t(failure));
    else if (!accounts.length) setMissing('YOU_NEED_TO_CONNECT_YOUR_BANK_ACCOUNT_TO_THIS_BUSINESS');
    else if (!productDepositsOf(accounts).length) {
      setMissing('YOU_NEED_TO_OPEN_PELORA_DEPOSIT_TO_REQUEST_PAYMENT_GATEWAY');
    } else return true;
    return false;
  };

  /** Reads the deposits unless they are there. Without a session at the bank it begins one sign-in, and gives nothing. */
  const readDeposits = async (): Promise<readonly DepositBean[] | undefined> => {
    let deposits: readonly DepositBean[] | undefined = bankSession.state.allDeposits;
    if (deposits.length) return deposits;
    await loading.run(async (isHere) => {
      deposits = await loadDeposits();
      if (deposits || !isHere()) return;
      if (businessStore.selectedBankToken) ToastItAlert(t('problem'));
      else {
        ToastItAlert(t('PLEASE_ENTER_BANK_ACCOUNT'));
        await handleLoginWithOauth();
      }
    });
    return deposits;
  };

  /** The deposit that gets the money. Nothing when the user was told why there is none, or has to sign in first. */
  const findDeposit = async (): Promise<DepositBean | undefined> => {
    const deposits = await readDeposits();
    const deposit = deposits && chooseProductDeposit(deposits, bankSession.state.bankAccounts);
    if (deposits && !deposit) ToastItAlert(t('NO_CONNECTED_PELORA_DEPOSIT'));
    return deposit;
  };

  const dialogs = (
    <>
      <ConfirmModal
        isModalVisible={missing !== undefined}
        onModalClose={() => setMissing(undefined)}
        alertTitle={t('NO_CONNECTED_PELORA_DEPOSIT')}
        modalMessage={missing && t(missing)}
        cancelButtonText={t('cancel')}
        actionButtonText={t('CONNECT')}
        confirmBg={preferencesStore.NEWCOLORS.primary}
        handleConfirm={() => {
          setMissing(undefined);
          navigation.navigate('BankStack');
        }}
      />
      {signInDialogs}
    </>
  );
  return {
    /** The deposits are being loaded, or the user is signing in. */
    isLoading: loading.isBusy || isHandlingOauth,
    hasProductDeposit: productDepositsOf(bankAccounts).length > 0,
    deposit: chooseProductDeposit(allDeposits, bankAccounts),
    checkConnection,
    readDeposits,
    findDeposit,
    dialogs,
  };
}
