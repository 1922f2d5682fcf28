/*
 * The route params describe the code that was sent, and useMobileCode turns them into one object
 * that the entry and the footer share, so both work on the same state. A verified code sets the
 * logged-in flag in AuthContext.
 */
import { useContext } from 'react';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { AuthContext } from '@/app/session/AuthContext';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { LaterButton } from '../components/LaterButton';
import { MobileCodeEntry } from '../components/MobileCodeEntry';
import { MobileCodeFooter } from '../components/MobileCodeFooter';
import { SignInFrame } from '../components/SignInFrame';
import { SignInTitle } from '../components/SignInTitle';
import { useMobileCode } from '../hooks/useMobileCode';
import type { LoginRoutes } from '../stacks/loginRoutes';

/** Proves the mobile number of a user who completes the profile, and opens the app. */
export default function SmsOTPScreen({ route }: NativeStackScreenProps<LoginRoutes, 'SmsOTPScreen'>) {
  const { t } = useTranslation();
  const { setIsLoggedIn } = useContext(AuthContext);
  // Success makes no navigation call: the flag is the whole result, the same one that
  // CompleteProfileScreen sets when the user goes back there.
  const code = useMobileCode(route.params, { readsSms: true, onVerified: () => setIsLoggedIn(true) });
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
