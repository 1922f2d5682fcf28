import type { ComponentProps } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppText } from '@/ui/text/AppText';
import { CompactDropdown } from './CompactDropdown';

interface DropdownLineProps extends Omit<ComponentProps<typeof CompactDropdown>, 'label'> {
  /** What is chosen, already translated. */
  title: string;
  /** A frame around the whole line, in place of one around the drop-down. */
  isFramed?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A title and, at the end of its line, the drop-down for it. */
export const DropdownLine = observer(function DropdownLine({
  title,
  isFramed = false,
  style,
  ...dropdown
}: DropdownLineProps) {
  return (
    <View
      style={[
        { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
        isFramed && {
          paddingHorizontal: 16,
          borderWidth: 1,
          borderRadius: 10,
          borderColor: preferencesStore.NEWCOLORS.border,
        },
        style,
      ]}
    >
      <AppText style={{ flexShrink: 1, fontSize: 14, fontWeight: '500' }}>{title}</AppText>
      <CompactDropdown {...dropdown} hasBorder={!isFramed} label={title} />
    </View>
  );
});
