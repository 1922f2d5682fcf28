import type { ComponentType } from 'react';
import type { NavigatorScreenParams } from '@react-navigation/native';
import { createAppStack } from './appStack';

/** What a route is given: its name leads to its parameters, or to nothing. */
type Routes = Record<string, object | undefined>;

/** A screen for each route. Screens read their parameters themselves. */
export type Screens<Own extends Routes> = { [Name in keyof Own]: ComponentType<object> };

/** What a stack is opened with: one of its screens, or its first. */
export type StackParams<Own extends Routes> = NavigatorScreenParams<Own> | undefined;

/** An area's stack. It opens on the first of its screens. */
export function stackOf<Own extends Routes>(screens: Screens<Own>) {
  const { Navigator, Screen } = createAppStack();
  const routes = Object.entries<ComponentType<object>>(screens);
  return function Stack() {
    return (
      <Navigator initialRouteName={routes[0][0]}>
        {routes.map(([name, component]) => (
          <Screen key={name} name={name} component={component} />
        ))}
      </Navigator>
    );
  };
}
