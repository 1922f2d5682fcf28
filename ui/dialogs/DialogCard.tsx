import { observer } from 'mobx-react-lite';
import { View, type ViewProps } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';

/** The card of every dialog. In the dark, its edge alone tells it from the page below. */
export const DialogCard = observer(function DialogCard({ style, ...card }: ViewProps) {
  const { border, major } = preferencesStore.NEWCOLORS;
  return (
    <View
      {...card}
      style={[{ borderWidth: 1, borderRadius: 20, borderColor: border, backgroundColor: major }, style]}
    />
  );
});
