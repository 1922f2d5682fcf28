import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { Badge } from '@/ui/icons/Badge';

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
    <Badge size={20} style={{ borderWidth: 2, borderColor: isChecked ? color : uncheckedColor }}>
      {isChecked ? <View style={{ width: 10, height: 10, borderRadius: 5, backgroundColor: color }} /> : null}
    </Badge>
  );
});
