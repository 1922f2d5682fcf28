/*
 * Shows what will be checked and lets the user go on to the third step. ValidationChecks gets no
 * doneChecks here, so it draws a plain list without progress.
 */
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { LoanRoutes } from '@/features/home/LoanStack';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ValidationChecks } from './ValidationChecks';

/** Second step of a request: what will be checked. */
export default observer(function RequestLoanStep2Screen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<LoanRoutes>>();
  const { params } = useRoute<RouteProp<LoanRoutes, 'RequestLoanStep2Screen'>>();
  // Forwards the parameters of the first step unchanged. The third step spreads them into its own,
  // so a field dropped here would be lost to the rest of the request.
  const handleRequestValidation = () => navigation.navigate('RequestLoanStep3Screen', params);
  return (
    <ScreenContainer
      navigation={navigation}
      title={t('VALIDATION')}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton title={t('REQUEST_VALIDATION')} onPress={handleRequestValidation} />
        </View>
      }
    >
      <ValidationChecks />
    </ScreenContainer>
  );
});
