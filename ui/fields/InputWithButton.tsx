/*
 * Adds an optional square button to the end of a FloatingField. Typed text reaches the caller
 * through the field's own onChangeText, while a press hands over nothing, so whoever owns the
 * value must read it when onPress runs.
 */
import { Pressable } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { Loading } from '@/ui/waiting/Loading';
import { FloatingField, type FloatingFieldProps } from './FloatingField';
import { memoField } from './memoField';

interface InputWithButtonProps extends FloatingFieldProps {
  /**
   * Without an icon name there is no button at all, and isBtnDeactive and isLoading then have no
   * effect.
   */
  btnName?: IconName;
  onPress?: () => void;
  isBtnDeactive?: boolean;
  /**
   * Swaps the icon for a spinner and sets aria-busy; blocking presses is left to isBtnDeactive.
   */
  isLoading?: boolean;
}

/** A field with a button that takes what was typed, as in the rows that create a label. */
export const InputWithButton = memoField(function InputWithButton({
  btnName,
  onPress,
  isBtnDeactive,
  isLoading,
  ...field
}: InputWithButtonProps) {
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  // Applies while the button can be pressed; a deactive one is neutralLighter in both modes.
  const buttonColour = isDarkmode ? Palette.primary : NEWCOLORS.minor;
  return (
    <FloatingField
      {...field}
      hasPlainFocus
      isPersianFace
      end={
        btnName ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={t('ADD')}
            aria-busy={isLoading}
            disabled={isBtnDeactive}
            onPress={() => onPress?.()}
            style={({ pressed }) => ({
              alignSelf: 'stretch',
              aspectRatio: 1,
              minWidth: 44,
              alignItems: 'center',
              justifyContent: 'center',
              borderRadius: 9,
              opacity: pressed ? 0.7 : 1,
              backgroundColor: isBtnDeactive ? NEWCOLORS.neutralLighter : buttonColour,
            })}
          >
            {isLoading ? <Loading small /> : <AppIcon name={btnName} color={NEWCOLORS.major} />}
          </Pressable>
        ) : null
      }
    />
  );
});
