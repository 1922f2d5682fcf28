import { runInAction } from 'mobx';
import { getBusinessUserBanks } from '@/api/businessBankAccounts';
import { businessStore } from '@/core/stores/business';
import type { BusinessUserBankAccount } from '@/core/stores/types';
import { bankSession } from '@/session/bankSession';

/**
 * Loads the connections of the selected business, and selects the only one. Nothing when they couldn't be loaded, or came
 * after another business had been selected. `onRefused` gets the server's reason.
 */
export async function fetchUserBanks(
  onRefused?: (message: string) => void,
): Promise<BusinessUserBankAccount[] | undefined> {
  const companyId = businessStore.selectedBusinessId;
  const reply = await getBusinessUserBanks(companyId);
  if (reply?.message && !reply.success) onRefused?.(reply.message);
  const accounts = reply?.success ? reply.itemInfo : undefined;
  if (!accounts || companyId !== businessStore.selectedBusinessId) return undefined;
  runInAction(() => {
    if (accounts.length === 1) businessStore.updateSelectedBankDetailsObj(accounts[0]);
    bankSession.set('bankAccounts', accounts);
  });
  return accounts;
}
