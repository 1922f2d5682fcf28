import { businessStore } from '@/core/stores/business';
import { bankSession } from '@/session/bankSession';

/** Which page the bank tab shows. It holds but one at a time. */
export type BankRoutes = {
  SingleBankingStartScreen: undefined;
  SingleBankingScreen: undefined;
  SingleBankingLoginScreen: undefined;
  DisconnectAccountsScreen: undefined;
  EmptyBankScreen: undefined;
  NotAuthorizedScreen: undefined;
};

/** Follows from the business's connections, and from whether the user is signed in at the bank. For observers. */
export function bankRoute(): keyof BankRoutes {
  const { bankAccounts } = bankSession.state;
  if (!businessStore.hasSelectedBusiness) return 'SingleBankingStartScreen';
  if (!Array.isArray(bankAccounts)) return 'EmptyBankScreen';
  if (bankAccounts.length > 1) return 'DisconnectAccountsScreen';
  if (bankAccounts.length === 0) {
    // What is connected becomes the account of the whole business.
    return businessStore.hasAuthority('UPDATE_COMPANY_SETTINGS') ? 'SingleBankingStartScreen' : 'NotAuthorizedScreen';
  }
  // Whom the owner lets see some deposits needs no session of their own.
  const mayEnter = businessStore.selectedBankToken || !bankAccounts[0].isAdmin;
  return mayEnter ? 'SingleBankingScreen' : 'SingleBankingLoginScreen';
}
