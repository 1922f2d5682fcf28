/*
 * Shows the validation checks of a loan request above a footer with one button that leads to step
 * 3. The screen keeps no state of its own: the params it was opened with are all it passes on.
 */
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type NavigationProp, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { ScreenContainer } from '@/ui/ScreenContainer';
import { ValidationChecks } from '../components/loans/ValidationChecks';
import type { LoanStackParams } from '../stacks/loanRoutes';

/** Second step of a request: what will be checked. */
export default observer(function RequestLoanStep2Screen() {
  const { t } = useTranslation();
  const navigation = useNavigation<NavigationProp<LoanStackParams>>();
  const { params } = useRoute<RouteProp<LoanStackParams, 'RequestLoanStep2Screen'>>();
  // Sends nothing itself, it only navigates. The params go on whole, so whatever step 3 reads from
  // them must already be there when this step opens.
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
