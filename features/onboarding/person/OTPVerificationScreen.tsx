/*
 * Feeds the route params to OTPVerificationStep and decides what follows a proven number. A given
 * durationRemaining, even 0, goes before the lifetime worked out from duration. The follow-up runs
 * through finish from useReEdit, whose modal is drawn beside the step.
 */
import { useFocusEffect, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { t } from '@/core/translations/LanguageProvider';
import { codeLifetime } from '@/features/account/shared/oneTimeCode/codeRequest';
import type { OnboardingRoutes } from '@/features/onboarding/onboardingRoutes';
import { useReEdit } from '@/features/onboarding/reEdit/useReEdit';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { ToastIt } from '@/ui/toasts/toasts';
import { OTPVerificationStep } from './OTPVerificationStep';

export default function OTPVerificationScreen() {
  const navigation = useNavigation<StackNavigation<OnboardingRoutes>>();
  const { params } = useRoute<RouteProp<OnboardingRoutes, 'OTPVerificationScreen'>>();
  const { finish, modal } = useReEdit('phone');
  useFocusEffect(allowAndroidShare);
  return (
    <>
      <OTPVerificationStep
        requestId={params.requestId}
        mobile={params.mobile}
        duration={params.durationRemaining ?? codeLifetime(params.duration, true)}
        onComplete={() =>
          finish(() => {
            // In a re-edit this callback adds nothing of its own: neither the toast nor the move
            // to the next form.
            if (params.isReEdit) return;
            ToastIt(t('MOBILE_VERIFIED_SUCCESSFULLY'));
            // Picked one by one, so the timing of the code doesn't travel on into the next
            // screen's params.
            const { requestId, personalInfo, mobile } = params;
            navigation.navigate('AdditionalInfoScreen', { requestId, personalInfo, mobile });
          })
        }
        onGoBack={() => navigation.goBack()}
      />
      {modal}
    </>
  );
}
