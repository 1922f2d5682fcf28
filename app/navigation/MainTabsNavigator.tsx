import type { ReactElement } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { begunAtBank } from '@/features/banking/connect/begunAtBank';
import { useInert } from '@/ui/look/useInert';
import { loadingLayout, noHeader } from '@/ui/pages/appStack';
import { NotAuthorizedScreen } from '@/ui/pages/NotAuthorizedScreen';
import { MainTabBar } from './MainTabBar';
import { tabScreens } from './routes';

const Tab = createBottomTabNavigator();

/** Tabs that were open before stay drawn behind the one in view. */
function TabPage({ children }: { children: ReactElement }) {
  const inert = useInert(!useIsFocused());
  return (
    <View {...inert} style={{ flex: 1 }}>
      {children}
    </View>
  );
}

const tabLayout = (screen: Parameters<typeof loadingLayout>[0]) => <TabPage>{loadingLayout(screen)}</TabPage>;

/** The five tabs. */
export const MainTabsNavigator = observer(function MainTabsNavigator() {
  const { t } = useTranslation();
  const { mayKeepBooks } = businessStore;
  return (
    <Tab.Navigator
      initialRouteName={begunAtBank.current ? 'BankStack' : 'HomeScreen'}
      tabBar={MainTabBar}
      screenLayout={tabLayout}
      screenOptions={noHeader}
    >
      <Tab.Screen name="HomeScreen" component={tabScreens.HomeScreen} options={{ title: t('dashboard') }} />
      <Tab.Screen
        name="InvoiceDashboardScreen"
        component={tabScreens.InvoiceDashboardScreen}
        options={{ title: t('SHOP') }}
      />
      <Tab.Screen
        name="BankStack"
        component={preferencesStore.isBankEnabled ? tabScreens.BankStack : tabScreens.BankComingSoonStack}
        options={{ title: t('BANK') }}
      />
      <Tab.Screen
        name="PeloraPayDashboardScreen"
        component={mayKeepBooks ? tabScreens.PeloraPayDashboardScreen : NotAuthorizedScreen}
        options={{ title: t('IPG') }}
      />
      <Tab.Screen
        name="BookKeepingMainScreen"
        component={mayKeepBooks ? tabScreens.BookKeepingMainScreen : NotAuthorizedScreen}
        options={{ title: t('accounting') }}
      />
    </Tab.Navigator>
  );
});
