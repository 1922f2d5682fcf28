/*
 * One form object from useMobileForm drives this screen: the fields edit it, and the footer button
 * submits it and takes its disabled and loading states from it. When a code has been sent, the
 * form hands it to onCodeSent, and it travels on as the route params of SmsOTPScreen. Going back
 * leads into the app instead, by setting the logged-in flag in AuthContext.
 */
import { useContext } from 'react';
import { useIsFocused } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useBackHandler } from '@/app/platform/useBackHandler';
import { AuthContext } from '@/app/session/AuthContext';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { LaterButton } from '../components/LaterButton';
import { MobileFormFields } from '../components/MobileFormFields';
import { SignInFrame } from '../components/SignInFrame';
import { SignInTitle } from '../components/SignInTitle';
import { useMobileForm } from '../hooks/useMobileForm';
import type { LoginRoutes } from '../stacks/loginRoutes';

/** Asks a user who holds a session already for the name and the mobile number, before the app opens. */
export default function CompleteProfileScreen({
  navigation,
}: NativeStackScreenProps<LoginRoutes, 'CompleteProfileScreen'>) {
  const { t } = useTranslation();
  const { setIsLoggedIn } = useContext(AuthContext);
  const form = useMobileForm({
    standardMinutes: 3,
    onCodeSent: (code) => navigation.navigate('SmsOTPScreen', code),
  });
  // The focus flag matters because navigating to SmsOTPScreen leaves this screen mounted beneath
  // it. Without the flag, this handler could also answer a back press meant for the code screen.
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
