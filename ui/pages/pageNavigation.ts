import {
  DrawerActions,
  StackActions,
  type NavigationProp,
  type ParamListBase,
  type StackActionHelpers,
} from '@react-navigation/native';

/** Every route of the main stack and of the tabs, with its parameters. */
export type MainRoutes = Pick<ReactNavigation.RootParamList, keyof ReactNavigation.RootParamList>;

interface NavigateOptions {
  merge?: boolean;
  /** False opens a second copy on top, even if the screen is already open below. */
  pop?: boolean;
}

interface Navigates<Routes extends object> {
  navigate<Name extends keyof Routes>(
    name: Name,
    ...details: undefined extends Routes[Name]
      ? [params?: Routes[Name], options?: NavigateOptions]
      : [params: Routes[Name], options?: NavigateOptions]
  ): void;
}

/** Leads from anywhere to every route of the main stack, and through those to the screens of each area. */
export type AppNavigation = Omit<NavigationProp<ParamListBase>, 'navigate' | 'navigateDeprecated' | 'preload'> & {
  navigate(...destination: PageDestination): void;
} & Navigates<MainRoutes>;

/** The navigation of a screen in a stack with these routes: it also opens the stack's other screens by their names alone. */
export type StackNavigation<Routes extends ParamListBase> = AppNavigation &
  Navigates<Routes> &
  StackActionHelpers<Routes>;

/** Where a row or a tile leads: a route of the main stack, and what it is given. */
export type PageDestination = {
  [Name in keyof MainRoutes]: undefined extends MainRoutes[Name]
    ? [name: Name, params?: MainRoutes[Name]]
    : [name: Name, params: MainRoutes[Name]];
}[keyof MainRoutes];

/** Opens the side drawer from any screen inside it. */
export function openDrawer(navigation: AppNavigation): void {
  navigation.dispatch(DrawerActions.openDrawer());
}

type ListNavigation = Pick<AppNavigation, 'dispatch' | 'getState' | 'reset'>;

/**
 * Has a list that is open in the same stack begin anew, for a new record: filters, a search or the place to which it was
 * scrolled could hide that record, and the user might add it again.
 */
export function beginAnew(navigation: ListNavigation, name: string): void {
  const state = navigation.getState();
  // Under another key it is another route, whose screen is made afresh.
  const routes = state.routes.map((route) =>
    route.name === name ? { name, key: `${route.key}+`, params: route.params } : route,
  );
  navigation.reset({ ...state, routes });
}

/**
 * Leaves a form for the list of its stack, which `isNew` has begin anew. If the list isn't open yet, it replaces all open
 * screens: a row would otherwise return to a details page that is open below, and close the list.
 */
export function goToList(navigation: ListNavigation, name: string, isNew = false): void {
  if (isNew) beginAnew(navigation, name);
  if (navigation.getState().routes.some((route) => route.name === name)) navigation.dispatch(StackActions.popTo(name));
  else navigation.reset({ index: 0, routes: [{ name }] });
}
