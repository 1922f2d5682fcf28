/*
 * Declares the navigator of the loan screens. The dashboard opens first and is imported directly,
 * while the coin history and the four request steps come through dynamic imports.
 */
import { useFocusEffect } from '@react-navigation/native';
import { createAppStack } from '@/ui/appStack';
import { lazyScreen } from '@/ui/lazyScreen';
import { allowAndroidShare } from '@/ui/screenCapture';
import { LoanDashboardScreen } from '../screens/LoanDashboardScreen';
import type { LoanStackParams } from './loanRoutes';

/**
 * Built once at module level. Created inside LoanStack they would be new component types on each
 * render, and React would remount the open screen and lose its state.
 */
const screens = {
  history: lazyScreen(() => import('../screens/CoinHistoryScreen')),
  plan: lazyScreen(() => import('../screens/RequestLoanStep1Screen')),
  checks: lazyScreen(() => import('../screens/RequestLoanStep2Screen')),
  fee: lazyScreen(() => import('../screens/RequestLoanStep3Screen')),
  result: lazyScreen(() => import('../screens/RequestLoanStep4Screen')),
};

const Stack = createAppStack<LoanStackParams>();

/** Loans against coins. All they show are samples, so no screen of the app leads here yet. */
export default function LoanStack() {
  // Runs each time the stack gains focus; a function returned by the callback would run on blur or
  // unmount. The imported function keeps its identity, whereas an inline one would make the effect
  // run again after each render.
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
