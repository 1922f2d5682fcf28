import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';

/** Stands under a list inside a form and adds a row to it. */
export const AddButton = observer(function AddButton({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => ({
        width: '100%',
        minHeight: 48,
        marginTop: 16,
        paddingHorizontal: 16,
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        gap: 8,
        borderWidth: 1,
        borderRadius: 10,
        borderColor: preferencesStore.NEWCOLORS.minor,
        opacity: pressed ? 0.3 : 1,
      })}
    >
      <AppIcon name="plus-square-o" size={20} />
      <AppText style={{ flexShrink: 1, fontSize: 14, fontWeight: '500' }}>{title}</AppText>
    </Pressable>
  );
});
