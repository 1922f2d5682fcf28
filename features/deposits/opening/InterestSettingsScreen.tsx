import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useStepInput } from '@/features/banking/shared/orders/drafts';
import type { DepositRoutes } from '@/features/deposits/depositRoutes';
import { InterestDayWheel } from '@/features/deposits/shared/InterestDayWheel';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { OpeningStep } from './OpeningStep';

/** The fifth step to a further deposit: the day of the month on which it bears interest. */
export default observer(function InterestSettingsScreen() {
  const navigation = useNavigation<StackNavigation<DepositRoutes>>();
  const { params } = useRoute<RouteProp<DepositRoutes, 'InterestSettingsScreen'>>();
  const [{ interestDay }, change] = useStepInput('CREATE_PELORA_DEPOSIT', 5, { interestDay: 1 });
  return (
    <OpeningStep
      step={5}
      hasFlatlist
      style={{ padding: 16 }}
      onNext={() => navigation.navigate('VerificationScreen', { ...params, interestDay })}
    >
      <InterestDayWheel interestDay={interestDay} setInterestDay={(day) => change({ interestDay: day })} />
    </OpeningStep>
  );
});
