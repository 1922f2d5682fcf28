import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useCoaPostingHealth } from '@/features/accounting/shared/postingHealth';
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

const Bar = observer(function Bar({ state, descriptors, navigation }: BottomTabBarProps) {
  const { selectedBusinessId, selectedFYId } = businessStore;
  const health = useCoaPostingHealth(selectedBusinessId, selectedFYId);
  const isKeyboardVisible = useKeyboardVisible();
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  if (isKeyboardVisible) return null;

  const press = (route: (typeof state.routes)[number], isSelected: boolean) => {
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    if (!isSelected && !event.defaultPrevented) navigation.navigate(route.name);
  };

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
        const isSelected = index === state.index;
        return (
          <TabBarButton
            key={route.key}
            title={typeof tabBarLabel === 'string' ? tabBarLabel : (title ?? route.name)}
            icon={icons[route.name as TabRouteName]}
            iconSize={24}
            accessibilityState={{ selected: isSelected }}
            showBadge={route.name === 'BookKeepingMainScreen' && health.data?.postingAllowed === false}
            onPress={() => press(route, isSelected)}
          />
        );
      })}
    </View>
  );
});

export const MainTabBar = (props: BottomTabBarProps) => <Bar {...props} />;
