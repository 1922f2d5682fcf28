import { useEffect, useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { getOtpAvailableMethods, loginWithOtp } from '@/api/account';
import { getDeviceInfoWithId } from '@/core/stores/device';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { LoginRoutes } from '@/features/account/LoginStacks';
import { CodeEntry } from '@/features/account/shared/oneTimeCode/CodeEntry';
import { ResendCode, ResendWays } from '@/features/account/shared/oneTimeCode/ResendCode';
import { SubmitCodeButton } from '@/features/account/shared/oneTimeCode/SubmitCodeButton';
import { useCodeFlow } from '@/features/account/shared/oneTimeCode/useCodeFlow';
import { SupportChatSheet } from '@/features/account/shared/SupportChatSheet';
import { IconButton } from '@/ui/buttons/IconButton';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { sendEmailCode } from './signInCodes';
import { SignInFrame } from './SignInFrame';
import { SignInTitle } from './SignInTitle';
import { useSignIn } from './useSignIn';

/** Signs in with the code that went to an e-mail address. */
export default function OTPScreen() {
  const navigation = useNavigation<StackNavigation<LoginRoutes>>();
  const { params } = useRoute<RouteProp<LoginRoutes, 'OTPScreen'>>();
  const { t } = useTranslation();
  const { email, ...sentCode } = params;
  const { signIn, isAccepted, goOn } = useSignIn();
  const mobiles = useMobilesOf(email);
  /** Where the code went instead, while that is worth telling. */
  const [notedMobile, setNotedMobile] = useState('');
  const [isChatOpen, setIsChatOpen] = useState(false);

  const handleLoginWithOTP = async (otp: string, verificationId: string) => {
    if (isAccepted()) return goOn();
    const reply = await loginWithOtp({ verificationId, otp, email, device: await getDeviceInfoWithId() });
    if (!reply?.success) return reply;
    // Keeps the address that the user typed.
    return signIn({ ...reply, data: { ...reply.data, email } }, 'email');
  };
  const flow = useCodeFlow({
    ...sentCode,
    send: () => sendEmailCode(email),
    verify: handleLoginWithOTP,
    readsSms: true,
  });

  const resend = async (bySms: boolean, noted = '') => {
    if (await flow.request(() => sendEmailCode(email, bySms))) setNotedMobile(noted);
  };
  const smsWays = (isNoted: boolean) =>
    mobiles.map((mobile) => ({
      title: `${t('RESEND_OTP_VIA_SMS')} ${leftToRightText(mobile)}`,
      onPress: () => void resend(true, isNoted ? mobile : ''),
    }));
  const emailWay = { title: t('RESEND_OTP_VIA_EMAIL'), onPress: () => void resend(false) };

  return (
    <>
      <SignInFrame
        header={
          <SignInTitle title={t('ENTER_PELORA')}>
            <IconButton
              icon="support"
              color="black"
              label={t('CHAT_WITH_SUPPORT')}
              onPress={() => setIsChatOpen(true)}
            />
          </SignInTitle>
        }
        footer={<SubmitCodeButton flow={flow} />}
      >
        <CodeEntry flow={flow} target={email} onEdit={() => navigation.goBack()} hint={t('ENTER_CODE_SENT_TO_EMAIL')}>
          {notedMobile ? (
            <AppText style={{ fontSize: 14, textAlign: 'center' }}>
              {t('OTP_SENT_TO_MOBILE_NUMBER')} {leftToRightText(notedMobile)}
            </AppText>
          ) : null}
          {!notedMobile && !flow.isCountdownOver && mobiles.length > 0 ? <ResendWays ways={smsWays(true)} /> : null}
        </CodeEntry>
        <ResendCode flow={flow} ways={[emailWay, ...smsWays(false)]} />
      </SignInFrame>
      {isChatOpen ? <SupportChatSheet onModalClose={() => setIsChatOpen(false)} /> : null}
    </>
  );
}

/** The mobile numbers that could get the code in place of the address, each partly hidden by the server. */
function useMobilesOf(email: string): string[] {
  const [mobiles, setMobiles] = useState<string[]>([]);
  useEffect(() => {
    const fetchOtpAvailableMethods = async () => {
      const reply = await getOtpAvailableMethods(email);
      if (reply?.success && reply.data) setMobiles(reply.data.filter(({ type }) => type === 'sms').map(({ to }) => to));
    };
    void fetchOtpAvailableMethods();
  }, [email]);
  return mobiles;
}
