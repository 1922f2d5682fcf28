import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';

interface RadioMarkProps {
  isChecked: boolean;
  color?: string;
  uncheckedColor?: string;
}

/** The circle that shows which option of a group is chosen. What holds it takes the press. */
export const RadioMark = observer(function RadioMark({
  isChecked,
  color = preferencesStore.NEWCOLORS.primary,
  uncheckedColor = preferencesStore.NEWCOLORS.neutralDark,
}: RadioMarkProps) {
  return (
    <View
      style={{
        width: 20,
        height: 20,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 2,
        borderRadius: 10,
        borderColor: isChecked ? color : uncheckedColor,
      }}
    >
      {isChecked ? <View style={{ width: 10, height: 10, borderRadius: 5, backgroundColor: color }} /> : null}
    </View>
  );
});
