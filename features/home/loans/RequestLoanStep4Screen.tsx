/*
 * Shows the checks as they complete and then lets the user finish. The list from useSampleChecks
 * goes two ways: ValidationChecks ticks its rows by it, and the footer button compares its length
 * with the number of checks. The button opens a closing message, and confirming that message
 * resets the stack to the dashboard.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import type { LoanRoutes } from '@/features/home/LoanStack';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { LOAN_VALIDATION_CHECKS } from './loanPlans';
import { useSampleChecks } from './useSampleChecks';
import { ValidationChecks } from './ValidationChecks';

/** Last step of a request: the checks run, and then the request can be sent. */
export default observer(function RequestLoanStep4Screen() {
  const { t } = useTranslation();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const navigation = useNavigation<StackNavigation<LoanRoutes>>();
  // An empty list still means that the checks are running: ValidationChecks then shows a spinner
  // on each row, whereas the second step passes no list and gets none.
  const doneChecks = useSampleChecks();
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  // Runs on the message's confirm button. Closing the message through onModalClose only hides it
  // and leaves the user on this step.
  const handleGotIt = () => {
    setIsDialogOpen(false);
    // The steps are over: the way back from the dashboard leaves the loan screens.
    navigation.reset({ index: 0, routes: [{ name: 'LoanDashboardScreen' }] });
  };
  // The button is released by count: if there were 4 checks, 3 done would give 3 < 4 and keep it
  // deactive, and the fourth would release it. So doneChecks must not hold a check twice. The
  // modal stays mounted here and is shown through isModalVisible, unlike the terms dialog of the
  // first step.
  return (
    <ScreenContainer
      navigation={navigation}
      title={t('VALIDATION')}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton
            title={t('REQUEST_LOAN')}
            deactive={doneChecks.length < LOAN_VALIDATION_CHECKS.length}
            onPress={() => setIsDialogOpen(true)}
          />
        </View>
      }
    >
      <ValidationChecks doneChecks={doneChecks} />
      <ConfirmModal
        isModalVisible={isDialogOpen}
        onModalClose={() => setIsDialogOpen(false)}
        modalMessage={t('REQUEST_LOAN_SUBMISSION_DESCRIPTION')}
        actionButtonText={t('GOT_IT')}
        handleConfirm={handleGotIt}
        confirmBg={minor}
        titleStyle={{ color: major }}
      />
    </ScreenContainer>
  );
});
