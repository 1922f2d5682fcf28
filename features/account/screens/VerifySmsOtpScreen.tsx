/*
 * Splits the route params into the sent code, which goes to useMobileCode, and a flag that says
 * where the user came from. The entry and the footer share the hook's result, and once the number
 * is verified a message appears and the flag picks the next screen.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/app/translations/LanguageProvider';
import type { AppNavigation } from '@/ui/pageNavigation';
import { ToastIt } from '@/ui/toasts';
import { MobileCodeEntry } from '../components/MobileCodeEntry';
import { MobileCodeFooter } from '../components/MobileCodeFooter';
import { VerificationPage } from '../components/VerificationPage';
import { useMobileCode } from '../hooks/useMobileCode';
import type { SentCode } from '../hooks/useMobileForm';

type Route = RouteProp<{ VerifySmsOtpScreen: SentCode & { fromEditProfile?: boolean } }>;

/** Proves a signed-in user's mobile number by the code that was sent to it. */
export default function VerifySmsOtpScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  // The flag is taken out first, so that the hook receives just the fields of the sent code.
  const { fromEditProfile, ...sentCode } = useRoute<Route>().params;
  const leave = () => {
    ToastIt(t('MOBILE_VERIFIED_SUCCESSFULLY'));
    // The flag is optional, and a caller that leaves it out sends the user to HomeScreen.
    if (fromEditProfile) navigation.navigate('ProfileStack', { screen: 'EditProfileScreen' });
    else navigation.navigate('Tabs', { screen: 'HomeScreen' });
  };
  const code = useMobileCode(sentCode, { readsSms: true, onVerified: leave });
  return (
    <VerificationPage title={t('COMPLETE_PROFILE')} footer={<MobileCodeFooter code={code} />}>
      <MobileCodeEntry code={code} />
    </VerificationPage>
  );
}
