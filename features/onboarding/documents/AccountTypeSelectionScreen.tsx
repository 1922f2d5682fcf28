import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { OnboardingRoutes } from '@/features/onboarding/onboardingRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AccountTypeStep } from './AccountTypeStep';

export default function AccountTypeSelectionScreen() {
  const navigation = useNavigation<StackNavigation<OnboardingRoutes>>();
  const { params } = useRoute<RouteProp<OnboardingRoutes, 'AccountTypeSelectionScreen'>>();
  return (
    <AccountTypeStep
      onComplete={({ accountType, documentType }) =>
        navigation.navigate('DocumentUploadScreen', { ...params, accountType, type: documentType })
      }
      onGoBack={() => navigation.goBack()}
    />
  );
}
