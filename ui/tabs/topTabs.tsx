import type { ReactNode } from 'react';
import { View } from 'react-native';
import {
  createNavigatorFactory,
  TabActions,
  TabRouter,
  useNavigationBuilder,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type NavigationProp,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  type TabRouterOptions,
  type TypedNavigator,
} from '@react-navigation/native';
import { InSight } from '@/ui/look/InSight';
import { TabPages } from './TabPages';
import { TabStrip, type TabStripLook } from './TabStrip';

interface TopTabOptions {
  /** The tab's label, already translated; the route's name without one. */
  title?: string;
  /** Stands before the label, such as a warning. */
  mark?: ReactNode;
}

type TopTabNavigation<Params extends ParamListBase, Name extends keyof Params> = NavigationProp<
  Params,
  Name,
  undefined,
  TabNavigationState<Params>,
  TopTabOptions
> &
  TabActionHelpers<Params>;

type TopTabsProps = TabStripLook & {
  /** Draws each tab when it is first shown, not all of them at once. */
  isLazy?: boolean;
} & DefaultNavigatorOptions<
    ParamListBase,
    undefined,
    TabNavigationState<ParamListBase>,
    TopTabOptions,
    EventMapBase,
    TopTabNavigation<ParamListBase, string>
  >;

const inSight = ({ children }: { children: ReactNode }) => <InSight>{children}</InSight>;

function TopTabs({
  isLazy,
  initialRouteName,
  children,
  layout,
  screenOptions,
  screenLayout = inSight,
  ...look
}: TopTabsProps) {
  const { state, navigation, descriptors, render } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    TopTabOptions,
    EventMapBase
    // Back leaves the screen, whichever tab is in view.
  >(TabRouter, { initialRouteName, children, layout, screenOptions, screenLayout, backBehavior: 'none' });

  const open = (name: string) => navigation.dispatch({ ...TabActions.jumpTo(name), target: state.key });
  return render(
    <View style={{ flex: 1 }}>
      <TabStrip
        {...look}
        tabs={state.routes.map(({ key, name }) => {
          const { title, mark } = descriptors[key].options;
          return { name, label: title ?? name, mark };
        })}
        activeName={state.routes[state.index].name}
        onSelect={open}
      />
      <TabPages
        isLazy={isLazy}
        pages={state.routes.map(({ key }) => ({ name: key, content: descriptors[key].render() }))}
        activeIndex={state.index}
        onSwipe={(index) => open(state.routes[index].name)}
      />
    </View>,
  );
}

/** Routes side by side under a strip of tabs, to be pressed or swiped. Each route knows when it gains the focus. */
export function createTopTabs<Params extends ParamListBase>() {
  return createNavigatorFactory(TopTabs)() as TypedNavigator<{
    ParamList: Params;
    NavigatorID: undefined;
    State: TabNavigationState<Params>;
    ScreenOptions: TopTabOptions;
    EventMap: EventMapBase;
    NavigationList: { [Name in keyof Params]: TopTabNavigation<Params, Name> };
    Navigator: typeof TopTabs;
  }>;
}
