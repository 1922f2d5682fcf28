/*
 * Gives the terms step a screen of its own, and hands the id of the request begun there to the
 * personal information screen.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import type { OnboardingRoutes } from '@/features/onboarding/onboardingRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { useIsHere } from '@/ui/waiting/useIsHere';
import { TermsStep } from './TermsStep';

/** The beginning of a request whose steps have a screen each. */
export default function OpeningNewAccountStepsManual() {
  const navigation = useNavigation<StackNavigation<OnboardingRoutes>>();
  const isHere = useIsHere();
  useFocusEffect(allowAndroidShare);
  return (
    <TermsStep
      onComplete={(requestId) => {
        // The answer may come after the user has left; without this test it would pull them into
        // the next screen.
        if (isHere()) navigation.navigate('PersonalInfoScreen', { requestId });
      }}
      onGoBack={() => navigation.goBack()}
    />
  );
}
