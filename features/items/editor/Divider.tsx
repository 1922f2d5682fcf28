import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';

/** Parts what belongs together in a form from what follows. */
export const Divider = observer(function Divider() {
  return (
    <View style={{ height: 1, marginTop: 24, marginBottom: 8, backgroundColor: preferencesStore.NEWCOLORS.border }} />
  );
});
