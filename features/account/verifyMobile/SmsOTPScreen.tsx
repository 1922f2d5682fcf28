import { useContext } from 'react';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { LoginRoutes } from '@/features/account/LoginStacks';
import { SignInFrame } from '@/features/account/signIn/SignInFrame';
import { SignInTitle } from '@/features/account/signIn/SignInTitle';
import { AuthContext } from '@/session/AuthContext';
import { LaterButton } from './LaterButton';
import { MobileCodeEntry } from './MobileCodeEntry';
import { MobileCodeFooter } from './MobileCodeFooter';
import { useMobileCode } from './useMobileCode';

/** Proves the mobile number of a user who completes the profile, and opens the app. */
export default function SmsOTPScreen() {
  const { params } = useRoute<RouteProp<LoginRoutes, 'SmsOTPScreen'>>();
  const { t } = useTranslation();
  const { setIsLoggedIn } = useContext(AuthContext);
  const code = useMobileCode(params, {
    readsSms: true,
    onVerified: (isHere) => {
      if (isHere) setIsLoggedIn(true);
    },
  });
  return (
    <SignInFrame
      header={
        <SignInTitle title={t('ENTER_PELORA')}>
          <LaterButton />
        </SignInTitle>
      }
      footer={<MobileCodeFooter code={code} />}
    >
      <MobileCodeEntry code={code} />
    </SignInFrame>
  );
}
