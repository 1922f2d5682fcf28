import type { NavigationAction, NavigationState, PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState> | undefined;

interface Dispatcher {
  dispatch: (action: NavigationAction) => void;
  getState: () => State;
  getParent: () => Dispatcher | undefined;
}

const holds = (state: State, key: string): boolean =>
  state?.routes.some((route) => route.key === key || holds(route.state, key)) ?? false;

/**
 * Does what a screen was asked to wait with. "One step back" of a whole wizard would be one of its steps where it is
 * dispatched by a screen inside: it begins in the innermost stack that also holds the screen from which it came.
 */
export function dispatchAgain(navigation: Dispatcher, action: NavigationAction): void {
  const parent = navigation.getParent();
  if (!action.source || !parent || holds(navigation.getState(), action.source)) navigation.dispatch(action);
  else dispatchAgain(parent, action);
}
