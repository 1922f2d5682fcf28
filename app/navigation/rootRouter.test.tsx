import { useEffect } from 'react';
import { act, render } from '@testing-library/react';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import {
  createNavigationContainerRef,
  NavigationContainer,
  useNavigation,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { createAppStack } from '@/ui/pages/appStack';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { rootRouter, tabRouteNames } from './rootRouter';

const container = createNavigationContainerRef<ParamListBase>();
const Nothing = () => null;

let details: StackNavigation<{ DetailsScreen: undefined; AreaStack: undefined }>;
function Details() {
  const navigation = useNavigation<typeof details>();
  useEffect(() => {
    details = navigation;
  }, [navigation]);
  return null;
}

const Tab = createBottomTabNavigator();
const Tabs = () => (
  <Tab.Navigator>
    {tabRouteNames.map((name) => (
      <Tab.Screen key={name} name={name} component={Nothing} />
    ))}
  </Tab.Navigator>
);
const Drawer = createAppStack();
const DrawerLevel = () => (
  <Drawer.Navigator>
    <Drawer.Screen name="MainTabs" component={Tabs} />
  </Drawer.Navigator>
);
const Area = createAppStack();
const AreaLevel = () => (
  <Area.Navigator>
    <Area.Screen name="ListScreen" component={Nothing} />
    <Area.Screen name="DetailsScreen" component={Details} />
  </Area.Navigator>
);
const Stack = createNativeStackNavigator();

const go = (...target: [string, object?]) => act(() => container.navigate(...target));
const openRoutes = () => container.getRootState()!.routes.map(({ name }) => name);

beforeEach(() => {
  render(
    <NavigationContainer ref={container}>
      <Stack.Navigator UNSTABLE_router={rootRouter}>
        <Stack.Screen name="Tabs" component={DrawerLevel} />
        <Stack.Screen name="AreaStack" component={AreaLevel} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
});

test.each<[string, object?]>([
  ['BankStack'],
  ['MainTabs', { screen: 'BankStack' }],
  ['Tabs', { screen: 'BankStack' }],
  ['Tabs', { screen: 'MainTabs', params: { screen: 'BankStack' } }],
])('%s %j leads from an area to the one open tab tree', (...target) => {
  go('AreaStack');
  go(...target);
  expect(openRoutes()).toEqual(['Tabs']);
  expect(container.getCurrentRoute()?.name).toBe('BankStack');
});

test('an open screen is returned to, not opened twice', () => {
  go('AreaStack', { screen: 'ListScreen' });
  go('DetailsScreen');
  go('ListScreen');
  act(() => container.goBack());
  expect(openRoutes()).toEqual(['Tabs']);
});

test('a target that is kept, as by a menu, leads to its screen each time', () => {
  const area = { screen: 'DetailsScreen' };
  const bank = { screen: 'BankStack' };
  for (const _time of [1, 2]) {
    go('AreaStack', area);
    expect(container.getCurrentRoute()?.name).toBe('DetailsScreen');
    go('Tabs', bank);
    expect(container.getCurrentRoute()?.name).toBe('BankStack');
    go('HomeScreen');
  }
});

test('a screen that is gone navigates no more, though it may do two things as it goes', () => {
  go('AreaStack', { screen: 'ListScreen' });
  go('DetailsScreen');
  act(() => {
    details.goBack();
    details.navigate('DetailsScreen');
  });
  expect(container.getCurrentRoute()?.name).toBe('DetailsScreen');

  act(() => container.goBack());
  act(() => details.navigate('BankStack'));
  expect(container.getCurrentRoute()?.name).toBe('ListScreen');
  act(() => container.goBack());
  go('BankStack');
  act(() => details.navigate('AreaStack'));
  act(() => details.goBack());
  expect(container.getCurrentRoute()?.name).toBe('BankStack');
});
