/*
 * Gives the signature step a screen of its own. When the step is done, `finish` either goes on to
 * the video instruction or, while a rejected request is mended, shows in `modal` what is left.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { OnboardingRoutes } from '@/features/onboarding/onboardingRoutes';
import { useFilesCleared } from '@/features/onboarding/ownFiles';
import { useReEdit } from '@/features/onboarding/reEdit/useReEdit';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { SignatureStep } from './SignatureStep';

export default function SignatureScreen() {
  const navigation = useNavigation<StackNavigation<OnboardingRoutes>>();
  const { params } = useRoute<RouteProp<OnboardingRoutes, 'SignatureScreen'>>();
  // Must be the group's id in `STEP_GROUPS`, or no group would be marked as completed.
  const { finish, modal } = useReEdit('signature');
  useFilesCleared();
  return (
    <>
      <SignatureStep
        requestId={params.requestId}
        onComplete={() => finish(() => navigation.navigate('VideoInstructionScreen', params))}
        onGoBack={() => navigation.goBack()}
      />
      {modal}
    </>
  );
}
