import { observer } from 'mobx-react-lite';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { AppText } from '@/ui/text/AppText';
import { FittedText } from '@/ui/text/FittedText';
import { Dropdown } from './Dropdown';
import { useSelection, type IndexValue } from './useSelection';

interface CompactDropdownProps {
  /** Text keys, or texts that are shown as they are. */
  items: readonly string[];
  /** Selects nothing when it is no number of 0 or more. */
  defaultValueByIndex?: IndexValue;
  /** The key of what shows while nothing is chosen. */
  emptyText?: string;
  hasBorder?: boolean;
  rowStyle?: StyleProp<TextStyle>;
  /** Gets the item itself, not the text it is shown as. */
  handleSelect?: (item: string, index: number) => void;
  /** What a screen reader says before the selected item, such as the title of the row around it. */
  label?: string;
}

const ROW_HEIGHT = 48;

/** A small drop-down without a frame, for lists and windows. */
export const CompactDropdown = observer(function CompactDropdown({
  items,
  defaultValueByIndex,
  emptyText,
  hasBorder,
  rowStyle,
  handleSelect,
  label,
}: CompactDropdownProps) {
  const { NEWCOLORS } = preferencesStore;
  const [selected, choose] = useSelection(items, defaultValueByIndex);
  return (
    <Dropdown
      items={items}
      selected={selected}
      label={label}
      onSelect={(choice) => {
        choose(choice);
        handleSelect?.(choice.item, choice.index);
      }}
      overlayColour="rgba(0,0,0,0.1)"
      style={{ borderBottomStartRadius: 9, borderBottomEndRadius: 9, boxShadow: `0 2px 6px ${NEWCOLORS.minor}33` }}
      renderText={t}
      renderFace={(isOpen) => (
        <View
          style={[
            {
              height: 40,
              // A finger finds 44.
              marginVertical: 2,
              minWidth: 44,
              flexDirection: 'row',
              alignItems: 'center',
              justifyContent: 'flex-end',
              gap: 10,
            },
            hasBorder && {
              justifyContent: 'space-between',
              paddingHorizontal: 10,
              borderWidth: 0.5,
              borderRadius: 9,
              borderColor: NEWCOLORS.primary,
            },
          ]}
        >
          <FittedText style={{ flexShrink: 1, fontSize: 12, fontWeight: '700' }}>
            {t(selected?.item ?? emptyText)}
          </FittedText>
          <SvgIcon name={isOpen ? 'chevron-up' : 'chevron-down'} size={10} />
        </View>
      )}
      rowHeight={ROW_HEIGHT}
      renderRow={({ item }, isSelected) => (
        <View
          style={{
            height: ROW_HEIGHT,
            justifyContent: 'center',
            paddingHorizontal: 16,
            borderBottomWidth: StyleSheet.hairlineWidth,
            borderColor: 'rgba(0,0,0,0.2)',
          }}
        >
          <AppText numberOfLines={2} style={[{ fontWeight: isSelected ? '700' : '400' }, rowStyle]}>
            {t(item)}
          </AppText>
        </View>
      )}
    />
  );
});
