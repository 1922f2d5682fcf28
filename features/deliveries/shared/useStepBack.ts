import { CommonActions, useNavigation, usePreventRemove } from '@react-navigation/native';
import type { DeliveryDetails } from '@/features/deliveries/DeliveryNoteStack';
import type { ReturnDetails } from '@/features/deliveries/ReturnInvoiceStack';
import { dispatchAgain } from '@/ui/pages/dispatchAgain';

/** Goes back to the first step, which keeps what was typed in this step. The system's back action does the same. */
export function useStepBack(details: DeliveryDetails | ReturnDetails) {
  const navigation = useNavigation();
  usePreventRemove(true, ({ data: { action } }) => {
    const firstStep = navigation.getState()?.routes.at(-2);
    if (firstStep) navigation.dispatch({ ...CommonActions.setParams({ details }), source: firstStep.key });
    dispatchAgain(navigation, action);
  });
  return () => navigation.goBack();
}
