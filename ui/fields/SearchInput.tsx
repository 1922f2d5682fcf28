/*
 * Joins a FieldInput with one control at its end, chosen from automatedSearch and whether the
 * value is empty. The term belongs to the caller: typing goes straight to its onChangeText, and
 * the box keeps only the focus, for its border.
 */
import { useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { focusColour } from './fieldColours';
import { FieldInput, fieldText, fieldWidth, type FieldProps } from './FieldInput';
import { memoField } from './memoField';

interface SearchInputProps extends FieldProps {
  /** The screen searches while the user types, so an empty box has nothing to close. */
  automatedSearch?: boolean;
  /** Empties the term, or closes the box when it is empty already. */
  handleClose?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Left out or 0, the box fills its parent's width.
   */
  widthPercentage?: number;
}

/** A compact search box without a label. */
export const SearchInput = memoField(function SearchInput({
  automatedSearch,
  handleClose,
  containerStyle,
  widthPercentage,
  style,
  ...input
}: SearchInputProps) {
  const { NEWCOLORS } = preferencesStore;
  const [isFocused, setIsFocused] = useState(false);
  // Decides the control at the end. With automatedSearch an empty box shows a search icon that
  // can't be pressed. In the other cases there is a button, labelled CLOSE when empty and
  // clearText otherwise. Both labels call the same handleClose without arguments, so the caller
  // must look at its own term to know which is meant.
  const isEmpty = fieldText(input.value) === '';
  return (
    <View
      style={[
        {
          width: fieldWidth(widthPercentage),
          height: 48,
          flexDirection: 'row',
          alignItems: 'center',
          borderWidth: 1,
          borderRadius: 10,
          borderColor: isFocused ? focusColour() : NEWCOLORS.border,
          backgroundColor: NEWCOLORS.major,
        },
        containerStyle,
      ]}
    >
      <FieldInput
        {...input}
        isPersianFace
        onFocusChange={setIsFocused}
        selectionColor={NEWCOLORS.primary}
        style={[{ textAlign: userAccountStore.selectedLangDir === 'rtl' ? 'right' : 'left' }, style]}
      />
      {automatedSearch && isEmpty ? (
        <View style={{ width: 48, alignItems: 'center' }}>
          <AppIcon name="search" />
        </View>
      ) : (
        <IconButton
          icon="close-circle"
          label={t(isEmpty ? 'CLOSE' : 'clearText')}
          style={{ width: 48 }}
          onPress={() => handleClose?.()}
        />
      )}
    </View>
  );
});
