import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { OnboardingRoutes } from '@/features/onboarding/onboardingRoutes';
import { useFilesCleared } from '@/features/onboarding/ownFiles';
import { useReEdit } from '@/features/onboarding/reEdit/useReEdit';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { DocumentsStep } from './DocumentsStep';

export default function DocumentUploadScreen() {
  const navigation = useNavigation<StackNavigation<OnboardingRoutes>>();
  const { params } = useRoute<RouteProp<OnboardingRoutes, 'DocumentUploadScreen'>>();
  const { finish, modal } = useReEdit('documents');
  useFilesCleared();
  return (
    <>
      <DocumentsStep
        requestId={params.requestId}
        documentType={params.type}
        onComplete={() => finish(() => navigation.navigate('SignatureScreen', params))}
        onGoBack={() => navigation.goBack()}
      />
      {modal}
    </>
  );
}
