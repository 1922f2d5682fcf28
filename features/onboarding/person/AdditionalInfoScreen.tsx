/*
 * Connects AdditionalInfoStep to navigation. The route params supply the request, names and mobile
 * number, and the step returns the typed details. The move to AccountTypeSelectionScreen isn't
 * made directly but handed as a callback to finish from useReEdit, whose modal is drawn beside the
 * step.
 */
import { useFocusEffect, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { OnboardingRoutes } from '@/features/onboarding/onboardingRoutes';
import { useReEdit } from '@/features/onboarding/reEdit/useReEdit';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { AdditionalInfoStep } from './AdditionalInfoStep';

export default function AdditionalInfoScreen() {
  const navigation = useNavigation<StackNavigation<OnboardingRoutes>>();
  const { params } = useRoute<RouteProp<OnboardingRoutes, 'AdditionalInfoScreen'>>();
  const { requestId, personalInfo, mobile } = params;
  const { finish, modal } = useReEdit('personal_info');
  // The effect depends on the callback's identity, so an inline arrow here would run it again
  // after each drawing.
  useFocusEffect(allowAndroidShare);
  return (
    <>
      <AdditionalInfoStep
        requestId={requestId}
        personalInfo={personalInfo}
        mobile={mobile}
        onComplete={(additionalInfo) =>
          finish(
            () =>
              navigation.navigate('AccountTypeSelectionScreen', { requestId, personalInfo, mobile, additionalInfo }),
            mobile,
          )
        }
        onGoBack={() => navigation.goBack()}
      />
      {modal}
    </>
  );
}
