import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ForceMobileVerifyRoutes } from '@/features/account/ForceMobileVerifyStack';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { AppText } from '@/ui/text/AppText';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { MobileFormFields } from './MobileFormFields';
import { useMobileForm } from './useMobileForm';
import { VerificationPage } from './VerificationPage';

/** Asks for the mobile number before the user may go on. */
export function SendSmsOtpForceScreen() {
  const navigation = useNavigation<StackNavigation<ForceMobileVerifyRoutes>>();
  const { t } = useTranslation();
  const form = useMobileForm({
    isFilled: true,
    standardMinutes: 5,
    onCodeSent: (code) => navigation.navigate('VerifyMobileForceScreen', code),
  });
  return (
    <VerificationPage
      title={t('COMPLETE_PROFILE')}
      footer={
        <PrimaryButton title={t('VERIFY')} onPress={form.submit} deactive={!form.canSubmit} isLoading={form.isBusy} />
      }
    >
      <AppText style={{ fontSize: 14, lineHeight: 24 }}>
        {t('PLEASE_ENTER_YOUR_MOBILE_NUMBER_TO_CONTINUE_USING_THE_APP')}
      </AppText>
      <MobileFormFields form={form} />
    </VerificationPage>
  );
}
