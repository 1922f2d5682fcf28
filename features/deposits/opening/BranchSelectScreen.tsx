import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { BankBranch } from '@/api/bankServices';
import { useAdTraceScreenTracking } from '@/core/telemetry';
import { useStepInput } from '@/features/banking/shared/orders/drafts';
import type { DepositRoutes } from '@/features/deposits/depositRoutes';
import { BranchPicker } from '@/features/deposits/shared/BranchPicker';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { OpeningStep } from './OpeningStep';

const noBranch: { selectedBranch?: BankBranch } = {};

/** The first step to a further deposit: the branch that will keep it. */
export default observer(function BranchSelectScreen() {
  const navigation = useNavigation<StackNavigation<DepositRoutes>>();
  const { params } = useRoute<RouteProp<DepositRoutes, 'BranchSelectScreen'>>();
  const [{ selectedBranch }, change] = useStepInput('CREATE_PELORA_DEPOSIT', 1, noBranch);
  useAdTraceScreenTracking('i9cw5p');

  const handleNext = () => {
    if (selectedBranch?.code) navigation.navigate('WithdrawDepositScreen', { ...params, selectedBranch });
  };
  return (
    <OpeningStep step={1} hasFlatlist isNextOff={!selectedBranch?.code} onNext={handleNext}>
      <BranchPicker
        selectedBranch={selectedBranch}
        setSelectedBranch={(branch) => change({ selectedBranch: branch })}
      />
    </OpeningStep>
  );
});
