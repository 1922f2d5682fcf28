import { useNavigation, useRoute } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BalanceRoutes } from '@/features/balances/balanceRoutes';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { createTopTabs } from '@/ui/tabs/topTabs';
import { AllocatedPaymentGroupsList } from './AllocatedPaymentGroupsList';
import { debtPages } from './debtPages';
import { PeopleBalancesList } from './PeopleBalancesList';

const Tabs = createTopTabs<Record<string, undefined>>();

/** The people who owe the business, with payments for several of their invoices; or the same for what the business owes. */
export default function DebtsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<BalanceRoutes>>();
  const kind = useRoute().name === 'CreditorsStack' ? 'payable' : 'receivable';
  const { title, people, groups } = debtPages[kind];
  return (
    <SafeScreen navigation={navigation} title={t(title)}>
      <Tabs.Navigator isLazy labelStyle={{ fontWeight: '500' }}>
        <Tabs.Screen name={people.route} options={{ title: t(people.title) }}>
          {() => <PeopleBalancesList kind={kind} navigation={navigation} />}
        </Tabs.Screen>
        <Tabs.Screen name={groups.route} options={{ title: t(groups.title) }}>
          {() => <AllocatedPaymentGroupsList kind={kind} navigation={navigation} />}
        </Tabs.Screen>
      </Tabs.Navigator>
    </SafeScreen>
  );
}
