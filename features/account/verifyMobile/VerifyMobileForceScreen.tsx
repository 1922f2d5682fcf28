import { useRoute, type RouteProp } from '@react-navigation/native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ForceMobileVerifyRoutes } from '@/features/account/ForceMobileVerifyStack';
import { ToastIt } from '@/ui/toasts/toasts';
import { MobileCodeEntry } from './MobileCodeEntry';
import { MobileCodeFooter } from './MobileCodeFooter';
import { useMobileCode } from './useMobileCode';
import { VerificationPage } from './VerificationPage';

/** Takes the code that opens the app again. */
export function VerifyMobileForceScreen() {
  const { params } = useRoute<RouteProp<ForceMobileVerifyRoutes, 'VerifyMobileForceScreen'>>();
  const { t } = useTranslation();
  const code = useMobileCode(params, {
    onVerified: () => {
      ToastIt(t('MOBILE_VERIFIED_SUCCESSFULLY'));
      preferencesStore.updateShouldVerifyMobile(false);
    },
  });
  return (
    <VerificationPage title={t('VERIFY_MOBILE_NUMBER')} footer={<MobileCodeFooter code={code} title={t('VERIFY')} />}>
      <MobileCodeEntry code={code} />
    </VerificationPage>
  );
}
