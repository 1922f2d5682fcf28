import type { ComponentType } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { NotAuthorizedScreen } from './NotAuthorizedScreen';
import type { AppNavigation } from './pageNavigation';

/**
 * A screen that not every role may open: `guardedScreen(() => businessStore.hasAuthority(…), Screen)`. The role may change
 * while it is open, with the selected business.
 */
export function guardedScreen(mayOpen: () => boolean, Screen: ComponentType<object>): ComponentType<object> {
  return observer(function GuardedScreen() {
    const navigation = useNavigation<AppNavigation>();
    return mayOpen() ? <Screen /> : <NotAuthorizedScreen navigation={navigation} />;
  });
}
