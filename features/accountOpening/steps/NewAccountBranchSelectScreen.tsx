/*
 * Lets the customer choose a branch and carries it on beside the currency, the deposit and the
 * person that the entry put into the parameters. The choice lives in this screen's state until the
 * button is pressed.
 */
import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { BankBranch } from '@/api/bankServices';
import { useAdTraceScreenTracking } from '@/core/telemetry';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { BranchPicker } from '@/features/deposits/shared/BranchPicker';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { NewAccountStep } from './NewAccountStep';

/** The first step: the branch that will keep the account. */
export default function NewAccountBranchSelectScreen() {
  const navigation = useNavigation<StackNavigation<NewAccountRoutes>>();
  const { params } = useRoute<RouteProp<NewAccountRoutes, 'NewAccountBranchSelectScreen'>>();
  // Nothing is chosen at first, so the button starts switched off.
  const [selectedBranch, setSelectedBranch] = useState<BankBranch>();
  useAdTraceScreenTracking('i9cw5p');

  // Asks for the same code as `isNextOff` does, so a branch without one can't get through by
  // either way. The check also tells the compiler that the branch is there.
  const handleNext = () => {
    if (selectedBranch?.code) navigation.navigate('NewAccountBirthPlaceScreen', { ...params, selectedBranch });
  };
  return (
    <NewAccountStep step={1} hasFlatlist isNextOff={!selectedBranch?.code} onNext={handleNext}>
      <BranchPicker selectedBranch={selectedBranch} setSelectedBranch={setSelectedBranch} />
    </NewAccountStep>
  );
}
