import { useContext } from 'react';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useBackHandler } from '@/core/platform/window/useBackHandler';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { LoginRoutes } from '@/features/account/LoginStacks';
import { SignInFrame } from '@/features/account/signIn/SignInFrame';
import { SignInTitle } from '@/features/account/signIn/SignInTitle';
import { AuthContext } from '@/session/AuthContext';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { LaterButton } from './LaterButton';
import { MobileFormFields } from './MobileFormFields';
import { useMobileForm } from './useMobileForm';

/** Asks a user who holds a session already for the name and the mobile number, before the app opens. */
export default function CompleteProfileScreen() {
  const navigation = useNavigation<StackNavigation<LoginRoutes>>();
  const { t } = useTranslation();
  const { setIsLoggedIn } = useContext(AuthContext);
  const form = useMobileForm({
    standardMinutes: 3,
    onCodeSent: (code) => navigation.navigate('SmsOTPScreen', code),
  });
  useBackHandler(() => {
    setIsLoggedIn(true);
    return true;
  }, useIsFocused());

  return (
    <SignInFrame
      header={
        <SignInTitle title={t('COMPLETE_PROFILE')}>
          <LaterButton />
        </SignInTitle>
      }
      footer={
        <PrimaryButton
          title={t('VERIFY_MOBILE_NUMBER')}
          onPress={form.submit}
          deactive={!form.canSubmit}
          isLoading={form.isBusy}
        />
      }
    >
      <MobileFormFields form={form} />
    </SignInFrame>
  );
}
