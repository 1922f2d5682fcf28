import { useCallback, useState } from 'react';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { getCustomerStatus } from '@/api/accountOpening';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { ExistingBankAccountModal } from '@/features/accountOpening/entry/ExistingBankAccountModal';
import { Step, StepSkeletons, WayPicture } from '@/features/accountOpening/entry/ProgressSteps';
import { authenticationInfoOf, checkIsEnroll, enrollUser, signUserId } from '@/features/accountOpening/identity';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { Panel } from '@/ui/cards/Panel';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { FormPage } from '@/ui/pages/frames/FormPage';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

/** Whoever has forgotten the password of the internet bank proves here who they are. */
export default observer(function ResetPasswordInstructionScreen() {
  useFocusEffect(allowAndroidShare);
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<NewAccountRoutes>>();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const { isBusy, run } = useBusy();
  const [isComplete, setIsComplete] = useState(false);
  const [known, setKnown] = useState({ username: '', signatureInfo: '' });
  const [dialog, setDialog] = useState<'existing' | 'notRegistered'>();

  const check = useLatestCallback(() => void run(async () => setIsComplete((await checkIsEnroll()) === true)));
  useFocusEffect(useCallback(() => check(), [check]));

  const handleCheckStatus = () =>
    run(async (isHere) => {
      // Users who cancel the proof need no message.
      if ((await checkIsEnroll()) !== true && !(await enrollUser())) return;
      setIsComplete(true);
      const signatureInfo = await signUserId();
      const reply = await getCustomerStatus(1, authenticationInfoOf(signatureInfo));
      if (!isHere()) return;
      const { state, username } = reply?.data ?? {};
      if (!reply?.success || !state) ToastItAlert(t(reply?.message || 'problem'));
      else if (state === 'RESET_PASSWORD') {
        setKnown((before) => ({ username: username || before.username, signatureInfo: signatureInfo ?? '' }));
        setDialog('existing');
      } else setDialog('notRegistered');
    });

  const closeDialog = () => setDialog(undefined);
  const leave = () => {
    closeDialog();
    navigation.navigate('Tabs', { screen: 'BankStack' });
  };
  return (
    <FormPage
      title={t('RESET_INTERNET_BANK_PASSWORD')}
      onCancel={leave}
      onSave={() => void handleCheckStatus()}
      saveTitle={t(isComplete ? 'RESET_PASSWORD' : 'IDENTITY_VERIFICATION')}
      isSaving={isBusy}
    >
      <WayPicture />
      <Panel style={{ gap: 16, marginTop: 24 }}>
        <AppText accessibilityRole="header" style={{ fontSize: 14, fontWeight: '700' }}>
          {t('RESET_PASSWORD_TO_ENTER_BANK')}
        </AppText>
        {isBusy ? (
          <StepSkeletons count={2} />
        ) : (
          <>
            <Step title="IDENTIFICATION_CHECK" isDone={isComplete} />
            <Step title="RESET_PASSWORD" isDone={false} />
          </>
        )}
      </Panel>
      <ExistingBankAccountModal
        isModalVisible={dialog === 'existing'}
        setIsModalVisible={closeDialog}
        bankingUsername={known.username}
        isReverse
        handleNavigateToResetPassword={() => {
          navigation.navigate('ResetInternetBankPasswordScreen', known);
          closeDialog();
        }}
      />
      <ConfirmModal
        isModalVisible={dialog === 'notRegistered'}
        onModalClose={leave}
        alertTitle={t('NOT_REGISTERED_IN_BANK')}
        modalMessage={t('YOUR_REGISTRATION_IN_NOT_COMPLETED')}
        actionButtonText={t('GOT_IT')}
        handleConfirm={leave}
        confirmBg={minor}
        titleStyle={{ color: major }}
      />
    </FormPage>
  );
});
