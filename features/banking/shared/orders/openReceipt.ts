import { leaveUnasked } from '@/ui/pages/LeaveQuestion';
import type { AppNavigation, MainRoutes } from '@/ui/pages/pageNavigation';

/** A screen of the banking stack with its parameters. */
type Receipt = Extract<MainRoutes['BankingStack'], { screen: string }>;

/**
 * Shows a receipt in the place of all that is open in the stack: back leads to the tabs, never to a typed code.
 *
 *     openReceipt(navigation, { screen: 'InternalTransferResultScreen', params: { … } });
 */
export function openReceipt(navigation: Pick<AppNavigation, 'reset'>, { screen, params }: Receipt): void {
  leaveUnasked(() => navigation.reset({ index: 0, routes: [{ name: screen, params }] }));
}
