import { addBusinessUserBanks } from '@/api/businessBankAccounts';
import type { DepositBean } from '@/api/bankDeposits';
import { businessStore } from '@/core/stores/business';
import { sendAttributionEvent } from '@/core/telemetry';
import { t } from '@/core/translations/LanguageProvider';
import { fetchUserBanks } from '@/features/banking/shared/connection/fetchUserBanks';
import { disableConnection, refreshChecklist } from '@/features/banking/tab/disconnectBank';
import { selectedBankProperties } from '@/session/BankContext';
import { bankSession } from '@/session/bankSession';
import { ToastItAlert } from '@/ui/toasts/toasts';

/** Deposits may be shared with other customers: one of the connection's own is enough. */
function isConnected(deposits: readonly DepositBean[]): boolean {
  const { isAdmin, cif } = businessStore.selectedBankDetailsObj;
  return !isAdmin || deposits.length === 0 || deposits.some(({ referenceCif }) => referenceCif === cif);
}

/** The user has to say whether this customer is to take the place of the one who is connected. */
export class AnotherCustomer extends Error {
  constructor(readonly deposits: readonly DepositBean[]) {
    super('problem');
  }
}

/** Ends the connections of the business one after the other, and gives false at the first that can't be ended. */
async function handleDisconnectAll(businessId: string, isSame: () => boolean): Promise<boolean> {
  for (const { _id } of bankSession.state.bankAccounts) {
    const reply = await disableConnection(businessId, _id);
    if (!isSame()) return false;
    if (!reply?.success) {
      ToastItAlert(t(reply?.message || 'problem'));
      return false;
    }
  }
  refreshChecklist(businessId);
  return true;
}

/**
 * An owner who signs in as another customer of the bank connects the business with that one's deposits. Where somebody is
 * connected it raises `AnotherCustomer` first, as the choice of deposits and the access of others go with the old
 * connection: `mayReplace` says that the user wants that. Gives false when it didn't come to a connection, or when
 * `isSame` says that the answers don't count any more.
 */
export async function handleMultiAccount(
  deposits: readonly DepositBean[],
  isSame: () => boolean,
  mayReplace = false,
): Promise<boolean> {
  if (isConnected(deposits)) return true;
  const { selectedBusinessId: businessId } = businessStore;
  // It may have been done on another phone, or by an earlier try whose answer got lost.
  if (!(await fetchUserBanks()) || !isSame()) return false;
  if (isConnected(deposits)) return true;
  if (bankSession.state.bankAccounts.length && !mayReplace) throw new AnotherCustomer(deposits);
  if (!(await handleDisconnectAll(businessId, isSame))) return false;

  const { id, name } = selectedBankProperties;
  const cif = deposits[0].referenceCif;
  const reply = await addBusinessUserBanks(businessId, {
    bankId: String(id),
    cif,
    accountTitle: `${t('BANK_ACCOUNTS_OF')} ${name}`,
    accountDepositNumbers: deposits.map(({ depositNumber }) => depositNumber),
  });
  if (!isSame()) return false;
  const accounts = await fetchUserBanks();
  if (!isSame()) return false;
  if (!accounts?.some((account) => account.isAdmin && account.cif === cif)) {
    // Whoever replaces a connection loads the account next, which tries once more and tells what comes of that.
    if (!mayReplace) ToastItAlert(t((!reply?.success && reply?.message) || 'problem'));
    return false;
  }
  sendAttributionEvent(process.env.EXPO_PUBLIC_BANK_CONNECTED_EVENT ?? '');
  refreshChecklist(businessId);
  return true;
}
