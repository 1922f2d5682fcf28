import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ReferralCodeModal } from '@/features/deposits/shared/ReferralCodeModal';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AccountOpeningUnavailableModal } from './AccountOpeningUnavailableModal';
import { ExistingBankAccountModal } from './ExistingBankAccountModal';
import { StatusSteps } from './StatusSteps';
import { useOpeningStatus } from './useOpeningStatus';

/** The way to an account at the bank for those who prove at once who they are: how far they are, and what comes next. */
export const OpeningEntry = observer(function OpeningEntry({ isPlain = false }: { isPlain?: boolean }) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const opening = useOpeningStatus(isPlain);
  const { status, handleCheckStatus, isCheckingState, dialogProps } = opening;
  return (
    <ScreenContainer navigation={navigation} title={t('CREATE_NEW_BANK_ACCOUNT')}>
      <StatusSteps status={status} handleCheckStatus={handleCheckStatus} isCheckingState={isCheckingState} />
      <ExistingBankAccountModal
        {...dialogProps('existing')}
        bankingUsername={opening.bankingUsername}
        handleNavigateToResetPassword={opening.handleNavigateToResetPassword}
      />
      <AccountOpeningUnavailableModal {...dialogProps('unavailable')} />
      <ReferralCodeModal {...dialogProps('referral')} handleContinue={opening.handleSwitchScreens} />
    </ScreenContainer>
  );
});

export default function OpeningNewAccountSteps() {
  return <OpeningEntry />;
}
