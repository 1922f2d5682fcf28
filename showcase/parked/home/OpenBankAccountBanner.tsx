/*
 * Shows a banner that leads to the bank pages, but only to a user who has no such deposit.
 */
import { useTranslation } from '@/core/translations/LanguageProvider';
import { OpenAccountBanner } from '@/features/banking/shared/deposits/OpenAccountBanner';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

interface OpenBankAccountBannerProps {
  navigation: AppNavigation;
  isLoadingBankAccounts: boolean;
  hasPeloraDeposit: boolean;
}

/** Invites a user without a deposit at the partner bank to open one. */
export function OpenBankAccountBanner({
  navigation,
  isLoadingBankAccounts,
  hasPeloraDeposit,
}: OpenBankAccountBannerProps) {
  const { t } = useTranslation();
  // While the accounts load, it isn't known whether there is a deposit, so the banner waits rather
  // than appear and vanish again.
  if (isLoadingBankAccounts || hasPeloraDeposit) return null;
  return <OpenAccountBanner title={t('OPEN_BANK_ACCOUNT')} onPress={() => navigation.navigate('BankStack')} />;
}
