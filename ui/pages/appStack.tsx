import { useEffect, useRef, type ComponentProps, type ReactElement } from 'react';
import type {
  NavigationAction,
  NavigationProp,
  NavigationState,
  ParamListBase,
  Router,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { noteFocus } from '@/core/platform/window/coveredFocus';
import { InSight } from '@/ui/look/InSight';
import { ScreenBoundary } from './ScreenBoundary';

/** The keys of the routes whose screens are gone. */
const leftRoutes = new Set<string>();

const isTooLate = ({ source }: NavigationAction) => source !== undefined && leftRoutes.has(source);

/**
 * The rules of every stack. `navigate` goes back to a route that is already open instead of laying a second copy on
 * top. And a screen that is gone navigates no more: an answer that it still waited for must not take the user away from
 * where they are now.
 */
export const stackRules =
  (rewrite = (action: NavigationAction) => action) =>
  <S extends NavigationState, A extends NavigationAction>(original: Router<S, A>): Partial<Router<S, A>> => ({
    getStateForAction: (state, action, options) =>
      isTooLate(action)
        ? state
        : original.getStateForAction(state, openAnew(rewrite(action)) as typeof action, options),
    shouldActionChangeFocus: (action) => !isTooLate(action) && original.shouldActionChangeFocus(action),
  });

interface Target {
  screen?: string;
  params?: Target;
}

function openAnew(action: NavigationAction): NavigationAction {
  if (action.type !== 'NAVIGATE') return action;
  const payload = action.payload as { pop?: boolean; params?: Target };
  return { ...action, payload: { ...payload, params: copyTarget(payload.params), pop: payload.pop ?? true } };
}

/**
 * React Navigation opens the screen that a params object names only once for each object, yet menus and slides pass the
 * same object again.
 */
function copyTarget(target: Target | undefined): Target | undefined {
  return target?.screen ? { ...target, params: copyTarget(target.params) } : target;
}

type Navigation = Pick<NavigationProp<ParamListBase>, 'addListener'>;

/** Notes when a route's screen is removed, and which element had the focus when another screen covers it. */
function Life({ routeKey, navigation }: { routeKey: string; navigation?: Navigation }) {
  useEffect(() => {
    leftRoutes.delete(routeKey);
    return () => {
      leftRoutes.add(routeKey);
    };
  }, [routeKey]);
  const leadBack = useRef<() => void>(undefined);
  useEffect(() => {
    const stopBlur = navigation?.addListener('blur', () => {
      leadBack.current = noteFocus();
    });
    const stopFocus = navigation?.addListener('focus', () => leadBack.current?.());
    return () => {
      stopBlur?.();
      stopFocus?.();
    };
  }, [navigation]);
  return null;
}

/** Stands around every screen: shown while its code is being loaded, and when it fails. */
export const loadingLayout = ({
  children,
  route,
  navigation,
}: {
  children: ReactElement;
  route?: { key: string };
  navigation?: Navigation;
}) => (
  <>
    {route ? <Life routeKey={route.key} navigation={navigation} /> : null}
    <ScreenBoundary>{route ? <InSight>{children}</InSight> : children}</ScreenBoundary>
  </>
);

/** Screens have their own header. Without `header`, the navigators would still load all that theirs needs. */
export const noHeader = { headerShown: false, header: () => null };

const rules = stackRules();

/** The stack of every area: no headers of its own, and one set of navigation rules for all. */
export function createAppStack<Params extends ParamListBase>() {
  const { Navigator, Screen } = createNativeStackNavigator<Params>();
  type Props = ComponentProps<typeof Navigator>;
  return {
    Navigator: ({ screenOptions, ...props }: Props) => (
      <Navigator
        UNSTABLE_router={rules}
        screenLayout={loadingLayout}
        screenOptions={{ ...noHeader, ...(screenOptions as object) }}
        {...props}
      />
    ),
    Screen,
  };
}
