/*
 * Builds a form field around `Dropdown`: a closed face, the rows of the list, and where wanted a
 * label, a cross and a note. `useSelection` holds what is chosen; picking a row updates it first
 * and then tells the caller. The row for creating an item is added behind the real items and known
 * by its index alone, both when it is picked and when it is drawn. A disabled field shows a
 * read-only row instead of all this.
 */
import type { ReactNode } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { ClearButton } from '@/ui/fields/ClearButton';
import { focusColour } from '@/ui/fields/fieldColours';
import { FloatingLabel } from '@/ui/fields/FloatingLabel';
import { memoField } from '@/ui/fields/memoField';
import { noteUnderField } from '@/ui/fields/noteUnderField';
import { ReadOnlyRow } from '@/ui/fields/ReadOnlyRow';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { FittedText } from '@/ui/text/FittedText';
import { Dropdown } from './Dropdown';
import { useSelection, type Choice, type IndexValue } from './useSelection';

interface SelectFieldProps {
  /** Text keys, or texts that are shown as they are. */
  items: readonly string[];
  /** Selects nothing when it is no number of 0 or more. */
  defaultValueByIndex?: IndexValue;
  /**
   * In a disabled field this is shown ahead of the selected item.
   */
  defaultValue?: string;
  /** Gets the item itself, not the text it is shown as. */
  handleSelect?: (item: string, index: number) => void;
  /** Takes the choice away, for fields that may stay empty: a cross then stands in the place of the arrow. */
  onClear?: () => void;
  /** Already translated. */
  selectorTitle?: string;
  required?: boolean;
  helperText?: string;
  disabled?: boolean;
  /**
   * Without it `searchPlaceholder` has no effect; with it and no placeholder, a translated default
   * is used.
   */
  searchable?: boolean;
  searchPlaceholder?: string;
  /** A last row that leads to a new item instead of choosing one; already translated. Needs `handleCreate`. */
  createTitle?: string;
  /**
   * Called in place of `handleSelect`; the current choice stays as it was.
   */
  handleCreate?: () => void;
  /** What the closed field shows of the chosen item, where that is more than its row in the list. */
  renderValue?: (choice: Choice) => string;
  /**
   * Draws the closed field instead of the standard face. Where it returns null or undefined, the
   * standard face is used.
   */
  customRenderButton?: (selectedItem: string | undefined, isOpen: boolean) => ReactNode;
  /**
   * Draws an item's row, with the same fallback on null or undefined. It is not asked for the row
   * that creates an item. When it is given, `Dropdown` gets no fixed row height.
   */
  customRenderItem?: (item: string, index: number, isSelected: boolean) => ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * The background behind the floating label, not that of the field itself.
   */
  selectorBG?: string;
  textAlign?: TextStyle['textAlign'];
  iconSize?: number;
  rowStyle?: StyleProp<TextStyle>;
  menuStyle?: StyleProp<ViewStyle>;
}

/**
 * Passed to `Dropdown` as the height of a row, so the standard row and `CreateRow` must both keep
 * to it.
 */
const ROW_HEIGHT = 48;

/** The form field for choosing one item of a list. */
export const SelectField = memoField(function SelectField({
  items,
  defaultValueByIndex,
  defaultValue,
  handleSelect,
  onClear,
  selectorTitle,
  required,
  helperText,
  disabled,
  searchable,
  searchPlaceholder,
  createTitle,
  handleCreate,
  renderValue = ({ item }) => t(item),
  customRenderButton,
  customRenderItem,
  containerStyle,
  selectorBG,
  textAlign,
  iconSize = 24,
  rowStyle,
  menuStyle,
}: SelectFieldProps) {
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  // A hook, so it has to run before the early return for disabled fields: otherwise the order of
  // hooks would change when `disabled` does.
  const [selected, choose] = useSelection(items, defaultValueByIndex, defaultValue);
  // An item that is an empty string counts as nothing chosen here, and it leaves the label
  // unraised too.
  const hasCross = Boolean(selected?.item && onClear);
  if (disabled) {
    // With `||`, an empty `defaultValue` also gives way to the selected item.
    return <ReadOnlyRow title={selectorTitle} value={t(defaultValue || selected?.item) ?? ''} style={containerStyle} />;
  }
  // The cross is drawn after the dropdown and beside it, not within its face. It only calls
  // `onClear`; nothing here changes the selection at that moment, so the caller has to take the
  // value away.
  return (
    <View style={[{ width: '100%', marginTop: 16 }, containerStyle]}>
      <Dropdown
        items={createTitle ? [...items, createTitle] : items}
        selected={selected}
        label={selectorTitle}
        onSelect={(choice) => {
          // With three items, 0 to 2 are real and 3 is the added row. Returning here keeps its
          // title from being chosen or handed to `handleSelect` as if it were an item.
          if (choice.index === items.length) {
            handleCreate?.();
            return;
          }
          // The item and its index go on untranslated; `t` is applied only where texts are shown.
          choose(choice);
          handleSelect?.(choice.item, choice.index);
        }}
        searchPlaceholder={searchable ? searchPlaceholder || t('SEARCH') : undefined}
        overlayColour="rgba(0,0,0,0.05)"
        style={[{ borderWidth: 1, borderRadius: 10, borderColor: NEWCOLORS.border }, menuStyle]}
        renderText={t}
        renderFace={(isOpen) =>
          customRenderButton?.(selected?.item, isOpen) ?? (
            <View
              style={{
                height: 48,
                flexDirection: 'row',
                alignItems: 'center',
                gap: 10,
                paddingStart: 16,
                paddingEnd: 12,
                borderWidth: 1,
                borderRadius: 10,
                borderColor: isOpen ? focusColour() : NEWCOLORS.border,
                backgroundColor: NEWCOLORS.major,
              }}
            >
              <FittedText style={[{ flex: 1, fontSize: 14 }, textAlign && { textAlign }]}>
                {selected && renderValue(selected)}
              </FittedText>
              {hasCross ? null : <AppIcon name={isOpen ? 'chevron-up' : 'chevron-down'} size={iconSize} />}
            </View>
          )
        }
        rowHeight={customRenderItem ? undefined : ROW_HEIGHT}
        renderRow={({ item, index }, isSelected) =>
          index === items.length ? (
            <CreateRow title={item} />
          ) : (
            (customRenderItem?.(item, index, isSelected) ?? (
              <View
                style={{
                  height: ROW_HEIGHT,
                  justifyContent: 'center',
                  paddingHorizontal: 16,
                  borderBottomWidth: 1,
                  borderColor: NEWCOLORS.border,
                  backgroundColor: isSelected
                    ? isDarkmode
                      ? Palette.neutralDarker
                      : Palette.primaryLighter
                    : NEWCOLORS.major,
                }}
              >
                <AppText numberOfLines={2} style={[{ fontSize: 14 }, rowStyle]}>
                  {t(item)}
                </AppText>
              </View>
            ))
          )
        }
      />
      {hasCross && onClear ? <ClearButton title={selectorTitle} onPress={onClear} /> : null}
      {selectorTitle ? (
        <FloatingLabel
          text={selectorTitle}
          required={required}
          isRaised={Boolean(selected?.item)}
          raisedTop={-7}
          iconSize={iconSize}
          colour={NEWCOLORS.minor}
          background={selectorBG ?? NEWCOLORS.major}
        />
      ) : null}
      {helperText ? <AppText style={[noteUnderField, { color: NEWCOLORS.neutralDarker }]}>{helperText}</AppText> : null}
    </View>
  );
});

/**
 * Shows the title as it is, without `t`, because it comes in already translated.
 */
const CreateRow = ({ title }: { title: string }) => (
  <View style={{ height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 }}>
    <AppIcon name="plus-circle" size={20} ink={preferencesStore.NEWCOLORS.primary} />
    <AppText style={{ flexShrink: 1, fontSize: 14, fontWeight: '500', color: preferencesStore.NEWCOLORS.primary }}>
      {title}
    </AppText>
  </View>
);
