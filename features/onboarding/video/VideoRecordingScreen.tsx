/*
 * Connects the recording step to the navigation stack, taking the applicant's details and the code
 * from the route and passing the film's address on to the preview screen.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { OnboardingRoutes } from '@/features/onboarding/onboardingRoutes';
import { useFilesCleared } from '@/features/onboarding/ownFiles';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { VideoRecordingStep } from './VideoRecordingStep';

export default function VideoRecordingScreen() {
  const navigation = useNavigation<StackNavigation<OnboardingRoutes>>();
  const { params } = useRoute<RouteProp<OnboardingRoutes, 'VideoRecordingScreen'>>();
  // Either the rejected request's data or a falsy value. Its personal details serve only when the
  // params bring none of their own, as when a rejected video is filmed again.
  const rejected = params.isReEdit && params.rejectedRequestData;
  useFilesCleared();
  return (
    <VideoRecordingStep
      personalInfo={params.personalInfo ?? (rejected ? rejected.personalInfo : undefined)}
      verificationCode={params.verificationCode}
      onComplete={(videoUri) => navigation.navigate('VideoPreviewScreen', { ...params, videoUri })}
      onGoBack={() => navigation.goBack()}
    />
  );
}
