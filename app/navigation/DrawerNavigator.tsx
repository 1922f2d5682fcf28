import { observer } from 'mobx-react-lite';
import { createDrawerNavigator, useDrawerStatus, type DrawerContentComponentProps } from '@react-navigation/drawer';
import { lazy, Suspense, type ReactElement } from 'react';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useCover } from '@/ui/look/covers';
import { useInert } from '@/ui/look/useInert';
import { MainTabsNavigator } from './MainTabsNavigator';

const Drawer = createDrawerNavigator();

const SideMenu = lazy(() => import('./menu/SideMenu'));

const drawerContent = (props: DrawerContentComponentProps) => (
  <Suspense fallback={null}>
    <SideMenu {...props} />
  </Suspense>
);

/** While the drawer lies over them, the tabs are out of reach for the keyboard and the screen reader too. */
function CoveredByDrawer({ children }: { children: ReactElement }) {
  const isCovered = useDrawerStatus() === 'open';
  const inert = useInert(isCovered);
  useCover(isCovered);
  return (
    <View {...inert} style={{ flex: 1 }}>
      {children}
    </View>
  );
}

const screenLayout = ({ children }: { children: ReactElement }) => <CoveredByDrawer>{children}</CoveredByDrawer>;

export const DrawerNavigator = observer(function DrawerNavigator() {
  const { t } = useTranslation();
  return (
    <Drawer.Navigator
      initialRouteName="MainTabs"
      drawerContent={drawerContent}
      screenLayout={screenLayout}
      screenOptions={{
        headerShown: false,
        drawerType: 'front',
        overlayAccessibilityLabel: t('CLOSE'),
        overlayColor: 'rgba(36,36,36,0.6)',
        swipeEnabled: true,
        sceneStyle: { backgroundColor: 'transparent' },
        drawerStyle: {
          width: '80%',
          backgroundColor: 'transparent',
          borderTopEndRadius: 0,
          borderBottomEndRadius: 60,
        },
      }}
    >
      {/* Another business discards the whole tab tree and begins at home. */}
      <Drawer.Screen
        name="MainTabs"
        component={MainTabsNavigator}
        navigationKey={businessStore.selectedBusinessId || 'no-business'}
      />
    </Drawer.Navigator>
  );
});
