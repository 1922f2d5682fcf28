/*
 * Feeds the code described by the route params to useMobileCode and shares the resulting object
 * between the boxes and the footer. Verification ends by clearing a flag in preferencesStore, not
 * by navigating.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { preferencesStore } from '@/app/stores/preferences';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { ToastIt } from '@/ui/toasts';
import { MobileCodeEntry } from '../components/MobileCodeEntry';
import { MobileCodeFooter } from '../components/MobileCodeFooter';
import { VerificationPage } from '../components/VerificationPage';
import { useMobileCode } from '../hooks/useMobileCode';
import type { ForceMobileVerifyRoutes } from '../stacks/forceMobileVerifyRoutes';

/** Takes the code that opens the app again. */
export function VerifyMobileForceScreen({
  route,
}: NativeStackScreenProps<ForceMobileVerifyRoutes, 'VerifyMobileForceScreen'>) {
  const { t } = useTranslation();
  // Unlike the other two code screens here, this one passes no readsSms, so the hook's own default
  // applies.
  const code = useMobileCode(route.params, {
    onVerified: () => {
      ToastIt(t('MOBILE_VERIFIED_SUCCESSFULLY'));
      // Nothing else here leaves the screen, so dropping this call would show the success message
      // and keep the user here.
      preferencesStore.updateShouldVerifyMobile(false);
    },
  });
  return (
    <VerificationPage title={t('VERIFY_MOBILE_NUMBER')} footer={<MobileCodeFooter code={code} title={t('VERIFY')} />}>
      <MobileCodeEntry code={code} />
    </VerificationPage>
  );
}
