/*
 * Runs the preview as a screen of its own for a video that is filmed again. Accepting passes
 * through `finish` of `useReEdit`, which is handed the opening of the success window as a
 * callback. Both retry and back lead to the instruction screen, so a new film gets a new code.
 */
import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { OnboardingRoutes } from '@/features/onboarding/onboardingRoutes';
import { useReEdit } from '@/features/onboarding/reEdit/useReEdit';
import { SuccessStep } from '@/features/onboarding/wizard/SuccessStep';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { VideoPreviewStep } from './VideoPreviewStep';

export default function VideoPreviewScreen() {
  const navigation = useNavigation<StackNavigation<OnboardingRoutes>>();
  const { params } = useRoute<RouteProp<OnboardingRoutes, 'VideoPreviewScreen'>>();
  const { finish, modal } = useReEdit('video');
  const [isSent, setIsSent] = useState(false);
  // The old params go along, with the old code and film in them; the instruction and recording
  // screens overwrite these two when they lead on.
  const beginAgain = () => navigation.navigate('VideoInstructionScreen', params);
  return (
    <>
      <VideoPreviewStep
        requestId={params.requestId}
        videoUri={params.videoUri}
        onComplete={() => finish(() => setIsSent(true))}
        onRetry={beginAgain}
        onGoBack={beginAgain}
      />
      {modal}
      {isSent ? (
        <ModalWindow animationType="slide" onClose={() => setIsSent(false)}>
          <SuccessStep
            onDone={() => {
              // Cleared before navigating, so that the window doesn't stay open if this screen
              // remains mounted under the next one.
              setIsSent(false);
              navigation.navigate('Tabs', { screen: 'BankStack' });
            }}
          />
        </ModalWindow>
      ) : null}
    </>
  );
}
