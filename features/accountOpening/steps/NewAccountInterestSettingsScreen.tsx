/*
 * Lets the customer turn a wheel to a day of the month and passes that number on with all that was
 * chosen before.
 */
import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { InterestDayWheel } from '@/features/deposits/shared/InterestDayWheel';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { NewAccountStep } from './NewAccountStep';

/** The sixth step: the day of the month on which the deposit bears interest. */
export default function NewAccountInterestSettingsScreen() {
  const navigation = useNavigation<StackNavigation<NewAccountRoutes>>();
  const { params } = useRoute<RouteProp<NewAccountRoutes, 'NewAccountInterestSettingsScreen'>>();
  // Day 1 is a valid choice from the start, within the 1 to 30 that the route allows. That is why
  // this step never switches its button off: a customer who leaves the wheel alone goes on with 1.
  const [interestDay, setInterestDay] = useState(1);
  return (
    <NewAccountStep
      step={6}
      hasFlatlist
      style={{ padding: 16 }}
      onNext={() => navigation.navigate('NewAccountCardRequestScreen', { ...params, interestDay })}
    >
      <InterestDayWheel interestDay={interestDay} setInterestDay={setInterestDay} />
    </NewAccountStep>
  );
}
