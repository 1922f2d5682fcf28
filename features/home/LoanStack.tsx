import { useFocusEffect } from '@react-navigation/native';
import { createAppStack } from '@/ui/pages/appStack';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import type { LoanStackParams } from './loanRoutes';
import { LoanDashboardScreen } from './loans/LoanDashboardScreen';

const screens = {
  history: lazyScreen(() => import('./loans/CoinHistoryScreen')),
  plan: lazyScreen(() => import('./loans/RequestLoanStep1Screen')),
  checks: lazyScreen(() => import('./loans/RequestLoanStep2Screen')),
  fee: lazyScreen(() => import('./loans/RequestLoanStep3Screen')),
  result: lazyScreen(() => import('./loans/RequestLoanStep4Screen')),
};

const Stack = createAppStack<LoanStackParams>();

/** Loans against coins. All they show are samples, so no screen of the app leads here yet. */
export default function LoanStack() {
  useFocusEffect(allowAndroidShare);
  return (
    <Stack.Navigator initialRouteName="LoanDashboardScreen">
      <Stack.Screen name="LoanDashboardScreen" component={LoanDashboardScreen} />
      <Stack.Screen name="CoinHistoryScreen" component={screens.history} />
      <Stack.Screen name="RequestLoanStep1Screen" component={screens.plan} />
      <Stack.Screen name="RequestLoanStep2Screen" component={screens.checks} />
      <Stack.Screen name="RequestLoanStep3Screen" component={screens.fee} />
      <Stack.Screen name="RequestLoanStep4Screen" component={screens.result} />
    </Stack.Navigator>
  );
}
