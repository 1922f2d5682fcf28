/*
 * Shows PersonalInfoStep and picks the next screen from its result. A new request goes on to the
 * code entry, while a re-edit goes straight to the additional details.
 */
import { useFocusEffect, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { OnboardingRoutes } from '@/features/onboarding/onboardingRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { useIsHere } from '@/ui/waiting/useIsHere';
import { PersonalInfoStep } from './PersonalInfoStep';

export default function PersonalInfoScreen() {
  const navigation = useNavigation<StackNavigation<OnboardingRoutes>>();
  const { params } = useRoute<RouteProp<OnboardingRoutes, 'PersonalInfoScreen'>>();
  const isHere = useIsHere();
  useFocusEffect(allowAndroidShare);
  return (
    <PersonalInfoStep
      requestId={params.requestId}
      isReEditMode={params.isReEdit}
      onComplete={({ otpDuration, otpRequestedAt, ...told }) => {
        // The step may report only after waiting for the server, and by then the user can have
        // left this screen.
        if (!isHere()) return;
        // The result is spread last, so the corrected names and number replace those in the
        // params.
        if (params.isReEdit) navigation.navigate('AdditionalInfoScreen', { ...params, ...told });
        else {
          // The seconds left are renamed to durationRemaining, which the next screen prefers over
          // a full lifetime.
          navigation.navigate('OTPVerificationScreen', {
            requestId: params.requestId,
            ...told,
            durationRemaining: otpDuration,
            otpRequestedAt,
          });
        }
      }}
      onGoBack={() => navigation.goBack()}
    />
  );
}
