/*
 * Frames a label and a `CompactDropdown` in one row. The frame belongs to the row, so the
 * drop-down is not given a border of its own, and `label` is passed on for screen readers as well
 * as shown.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { CompactDropdown } from '@/ui/choices/CompactDropdown';
import { AppText } from '@/ui/text/AppText';

interface DropdownRowProps {
  label: string;
  items: string[];
  /**
   * An index into `items`; -1, as `indexOf` gives for an unknown value, selects nothing.
   */
  defaultIndex: number;
  handleSelect: (item: string) => void;
}

/** A setting whose values drop down at the end of its row. */
export const DropdownRow = observer(function DropdownRow({
  label,
  items,
  defaultIndex,
  handleSelect,
}: DropdownRowProps) {
  return (
    <View
      style={{
        minHeight: 48,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 16,
        paddingHorizontal: 16,
        borderWidth: 1,
        borderRadius: 10,
        borderColor: preferencesStore.NEWCOLORS.border,
      }}
    >
      <AppText style={{ flex: 1, fontSize: 14 }}>{label}</AppText>
      <CompactDropdown label={label} items={items} defaultValueByIndex={defaultIndex} handleSelect={handleSelect} />
    </View>
  );
});
