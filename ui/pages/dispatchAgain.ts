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
 * Carries out a navigation that was held back. A screen inside a wizard would take "back" as one of the wizard's steps,
 * so it goes to the innermost stack that also holds the screen where it began.
 */
export function dispatchAgain(navigation: Dispatcher, action: NavigationAction): void {
  const parent = navigation.getParent();
  if (!action.source || !parent || holds(navigation.getState(), action.source)) navigation.dispatch(action);
  else dispatchAgain(parent, action);
}
