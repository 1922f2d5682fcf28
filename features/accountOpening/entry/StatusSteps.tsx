import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { AppText } from '@/ui/text/AppText';
import { Step, StepSkeletons, WayPicture } from './ProgressSteps';

/** How the user stands with the bank, as far as the list of steps tells it apart. */
export type OpeningStatus =
  | ''
  | 'CREATE_CUSTOMER'
  | 'INAUGURATE_DEPOSIT'
  | 'IN_PROGRESS'
  | 'SIGN_UP'
  | 'RESET_PASSWORD';

/** How many of the steps that leaves behind. */
const levels: Partial<Record<OpeningStatus, number>> = {
  CREATE_CUSTOMER: 1,
  IN_PROGRESS: 4,
  SIGN_UP: 4,
  RESET_PASSWORD: 5,
};

interface StatusStepsProps {
  status: OpeningStatus;
  handleCheckStatus: () => void;
  isCheckingState: boolean;
}

/** How far the user is on the way to an account, and the button that leads on. */
export const StatusSteps = observer(function StatusSteps({
  status,
  handleCheckStatus,
  isCheckingState,
}: StatusStepsProps) {
  const { t } = useTranslation();
  const level = levels[status] ?? 0;
  return (
    <View style={{ flexGrow: 1, justifyContent: 'space-between', gap: 24 }}>
      <WayPicture />
      <View style={{ gap: 24 }}>
        {isCheckingState ? (
          <StepSkeletons count={4} />
        ) : (
          <View style={{ gap: 16 }}>
            <Step title="IDENTIFICATION_CHECK" isDone={level > 0} />
            <Step title="OPEN_DEPOSIT" isDone={level > 1} />
            <Step title="REQUEST_CARD" isDone={level > 1} />
            {status === 'IN_PROGRESS' ? <AppText>{t('YOUR_REQUEST_IS_IN_PROGRESS')}</AppText> : null}
            <Step title="SET_INTERNET_BANK_USER_NAME_PASSWORD" isDone={level === 5} />
          </View>
        )}
        <PrimaryButton
          title={t(status === 'IN_PROGRESS' ? 'CHECK_STATUS' : 'CONTINUE')}
          isLoading={isCheckingState}
          onPress={handleCheckStatus}
        />
      </View>
    </View>
  );
});
