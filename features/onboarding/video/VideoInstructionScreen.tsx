/*
 * Connects the instruction step to the navigation stack: the step gets the request's id from the
 * route, and the code it brings back goes on to the recording screen together with the other
 * params.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { OnboardingRoutes } from '@/features/onboarding/onboardingRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { VideoInstructionStep } from './VideoInstructionStep';

export default function VideoInstructionScreen() {
  const navigation = useNavigation<StackNavigation<OnboardingRoutes>>();
  const { params } = useRoute<RouteProp<OnboardingRoutes, 'VideoInstructionScreen'>>();
  return (
    <VideoInstructionStep
      requestId={params.requestId}
      onComplete={(verificationCode) => navigation.navigate('VideoRecordingScreen', { ...params, verificationCode })}
      onGoBack={() => navigation.goBack()}
    />
  );
}
