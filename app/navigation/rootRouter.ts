import type { NavigationAction } from '@react-navigation/native';
import { stackRules } from '@/ui/pages/appStack';

export const tabRouteNames = [
  'HomeScreen',
  'InvoiceDashboardScreen',
  'BankStack',
  'PeloraPayDashboardScreen',
  'BookKeepingMainScreen',
] as const;

export type TabRouteName = (typeof tabRouteNames)[number];

const isTab = (name: unknown): name is TabRouteName => tabRouteNames.includes(name as TabRouteName);

interface Target {
  screen?: string;
  params?: object;
}

/**
 * Tabs lie three levels deep, yet every area opens them by `navigate('BankStack')`, `navigate('MainTabs', {screen})` or
 * `navigate('Tabs', {screen})`. All three lead to the one tab tree that is already open.
 */
function toTab(action: NavigationAction): NavigationAction {
  if (action.type !== 'NAVIGATE') return action;
  const { name, params } = action.payload as { name: string; params?: Target };
  const tab: Target | undefined = isTab(name)
    ? { screen: name, params }
    : name === 'MainTabs' || (name === 'Tabs' && isTab(params?.screen))
      ? params
      : undefined;
  if (!tab && name !== 'MainTabs') return action;
  return { ...action, payload: { name: 'Tabs', params: { screen: 'MainTabs', params: tab } } };
}

export const rootRouter = stackRules(toTab);
