import { observer } from 'mobx-react-lite';
import { createDrawerNavigator, type DrawerContentComponentProps } from '@react-navigation/drawer';
import { Suspense } from 'react';
import { businessStore } from '@/app/stores/business';
import { MainTabsNavigator } from './MainTabsNavigator';
import { SideMenu } from './routes';

const Drawer = createDrawerNavigator();

const drawerContent = (props: DrawerContentComponentProps) => (
  <Suspense fallback={null}>
    <SideMenu {...props} />
  </Suspense>
);

export const DrawerNavigator = observer(function DrawerNavigator() {
  return (
    <Drawer.Navigator
      initialRouteName="MainTabs"
      drawerContent={drawerContent}
      screenOptions={{
        headerShown: false,
        drawerType: 'front',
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
