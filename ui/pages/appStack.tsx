import { type ComponentProps, type ReactElement } from 'react';
import type { NavigationAction, NavigationState, ParamListBase, Router } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ScreenBoundary } from './ScreenBoundary';

/** Makes `navigate` go back to a route that is already open instead of laying a second copy on top. */
const returnToOpenRoute = <S extends NavigationState, A extends NavigationAction>(
  original: Router<S, A>,
): Partial<Router<S, A>> => ({
  getStateForAction: (state, action, options) =>
    original.getStateForAction(state, withPop(action) as typeof action, options),
});

export function withPop(action: NavigationAction): NavigationAction {
  if (action.type !== 'NAVIGATE') return action;
  const payload = action.payload as { pop?: boolean };
  return { ...action, payload: { ...payload, pop: payload.pop ?? true } };
}

/** Stands around every screen: shown while its code is being loaded, and when it fails. */
export const loadingLayout = ({ children }: { children: ReactElement }) => <ScreenBoundary>{children}</ScreenBoundary>;

/** The stack of every area: no headers of its own, and one navigation rule for all. */
export function createAppStack<Params extends ParamListBase>() {
  const { Navigator, Screen } = createNativeStackNavigator<Params>();
  type Props = ComponentProps<typeof Navigator>;
  return {
    Navigator: ({ screenOptions, ...props }: Props) => (
      <Navigator
        UNSTABLE_router={returnToOpenRoute}
        screenLayout={loadingLayout}
        screenOptions={{ headerShown: false, ...(screenOptions as object) }}
        {...props}
      />
    ),
    Screen,
  };
}
