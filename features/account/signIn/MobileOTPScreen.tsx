import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { loginRegisterOtpSms } from '@/api/account';
import { getDeviceInfoWithId } from '@/core/stores/device';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { LoginRoutes } from '@/features/account/LoginStacks';
import { CodeEntry } from '@/features/account/shared/oneTimeCode/CodeEntry';
import { ResendCode } from '@/features/account/shared/oneTimeCode/ResendCode';
import { SubmitCodeButton } from '@/features/account/shared/oneTimeCode/SubmitCodeButton';
import { useCodeFlow } from '@/features/account/shared/oneTimeCode/useCodeFlow';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { sendMobileCode } from './signInCodes';
import { sendSignInStep } from './signInEvents';
import { SignInFrame } from './SignInFrame';
import { SignInTitle } from './SignInTitle';
import { useSignIn } from './useSignIn';

/** Signs in with the code that went to a mobile number, or signs up with it. */
export default function MobileOTPScreen() {
  const navigation = useNavigation<StackNavigation<LoginRoutes>>();
  const { params } = useRoute<RouteProp<LoginRoutes, 'MobileOTPScreen'>>();
  const { t } = useTranslation();
  const { mobile, ...sentCode } = params;
  const { signIn, isAccepted, goOn } = useSignIn();

  const handleLoginWithMobileOTP = async (otp: string, verificationId: string) => {
    if (isAccepted()) return goOn();
    const reply = await loginRegisterOtpSms({ mobile, otp, verificationId, device: await getDeviceInfoWithId() });
    if (!reply?.success) return reply;
    if (reply.data && 'needsMobileReconciliation' in reply.data) {
      const { reconcileSessionId, candidates, mobile: normalizedMobile } = reply.data;
      // Replaces this screen, as its code is used up: back leads to the number.
      navigation.replace('MobileReconcileScreen', { reconcileSessionId, candidates, normalizedMobile });
      return false;
    }
    sendSignInStep();
    return signIn(reply, 'mobile_otp');
  };
  const flow = useCodeFlow({
    ...sentCode,
    send: () => sendMobileCode(mobile),
    verify: handleLoginWithMobileOTP,
    readsSms: true,
  });

  return (
    <SignInFrame header={<SignInTitle title={t('ENTER_PELORA')} />} footer={<SubmitCodeButton flow={flow} />}>
      <CodeEntry flow={flow} target={mobile} onEdit={() => navigation.goBack()} hint={t('ENTER_CODE_SENT_TO_MOBILE')} />
      <ResendCode flow={flow} ways={[{ title: t('RESEND_OTP'), onPress: () => void flow.request() }]} />
    </SignInFrame>
  );
}
