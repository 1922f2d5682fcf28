import { memo } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useCoaPostingHealth } from '@/features/accounting/shared/postingHealth';
import { useNewestYears } from '@/features/accounting/shared/years/useNewestYears';
import { Palette } from '@/ui/look/Palette';
import { useKeyboardVisible } from '@/ui/pages/useKeyboardVisible';
import type { TabRouteName } from './rootRouter';
import { TabBarButton, type TabIcon } from './TabBarButton';

const icons: Record<TabRouteName, TabIcon> = {
  HomeScreen: 'tab-dashboard',
  InvoiceDashboardScreen: 'tab-shop',
  BankStack: 'tab-bank',
  PeloraPayDashboardScreen: 'tab-ipg',
  BookKeepingMainScreen: 'tab-accounting',
};

type TabRoute = BottomTabBarProps['state']['routes'][number];

const Bar = observer(function Bar({ state, descriptors, navigation }: BottomTabBarProps) {
  const { selectedBusinessId, selectedFYId } = businessStore;
  useNewestYears();
  const health = useCoaPostingHealth(selectedBusinessId, selectedFYId);
  const isKeyboardVisible = useKeyboardVisible();
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  const press = useLatestCallback((route: TabRoute) => {
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (route !== state.routes[state.index] && !event.defaultPrevented) navigation.navigate(route.name);
  });
  if (isKeyboardVisible) return null;

  return (
    <View
      accessibilityRole="tablist"
      style={{
        position: 'absolute',
        bottom: 0,
        start: 0,
        end: 0,
        height: 72,
        flexDirection: 'row',
        borderTopWidth: 1,
        borderTopColor: NEWCOLORS.border,
        backgroundColor: isDarkmode ? Palette.neutralDarker : 'white',
      }}
    >
      {state.routes.map((route, index) => {
        const { tabBarLabel, title } = descriptors[route.key].options;
        return (
          <Tab
            key={route.key}
            route={route}
            title={typeof tabBarLabel === 'string' ? tabBarLabel : (title ?? route.name)}
            isSelected={index === state.index}
            showBadge={route.name === 'BookKeepingMainScreen' && health.data?.postingAllowed === false}
            press={press}
          />
        );
      })}
    </View>
  );
});

interface TabProps {
  route: TabRoute;
  title: string;
  isSelected: boolean;
  showBadge: boolean;
  press: (route: TabRoute) => void;
}

/** The navigator draws its bar again several times at the start; a tab only when it has changed. */
const Tab = memo(function Tab({ route, title, isSelected, showBadge, press }: TabProps) {
  return (
    <TabBarButton
      title={title}
      icon={icons[route.name as TabRouteName]}
      iconSize={24}
      isSelected={isSelected}
      showBadge={showBadge}
      onPress={() => press(route)}
    />
  );
});

export const MainTabBar = (props: BottomTabBarProps) => <Bar {...props} />;
