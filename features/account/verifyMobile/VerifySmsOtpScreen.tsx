import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ToastIt } from '@/ui/toasts/toasts';
import { MobileCodeEntry } from './MobileCodeEntry';
import { MobileCodeFooter } from './MobileCodeFooter';
import { useMobileCode } from './useMobileCode';
import type { SentCode } from './useMobileForm';
import { VerificationPage } from './VerificationPage';

type Route = RouteProp<{ VerifySmsOtpScreen: SentCode & { fromEditProfile?: boolean } }>;

/** Proves a signed-in user's mobile number by the code that was sent to it. */
export default function VerifySmsOtpScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { fromEditProfile, ...sentCode } = useRoute<Route>().params;
  const leave = (isHere: boolean) => {
    ToastIt(t('MOBILE_VERIFIED_SUCCESSFULLY'));
    if (!isHere) return;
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
