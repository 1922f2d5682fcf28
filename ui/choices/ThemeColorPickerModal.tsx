/*
 * Shows a sheet where a colour is picked from presets or typed as a code, and hands it over only
 * when it is applied. Presets and text field write the same `value`, so the tick, the preview and
 * the field agree. The error flag is kept apart from the check itself: leaving the field or
 * applying sets it, while focus or a preset clears it, so a half-typed code isn't marked as wrong.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View, type ViewProps } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { AppText } from '@/ui/text/AppText';

/**
 * Compared with the entered text letter by letter: typing `#be3455` is a valid colour but doesn't
 * tick `#BE3455`. They also serve as keys, so each may stand here only once.
 */
const PRESETS = [
  '#6ab13d',
  '#018e5a',
  '#0696bb',
  '#2b70b1',
  '#444d98',
  '#6d398b',
  '#c5037d',
  '#e32322',
  '#eb6120',
  '#f28e1e',
  '#fdc50c',
  '#f4e601',
  '#BE3455',
  '#F48FB1',
  '#FA7268',
  '#000000',
];
/**
 * Takes three or six hex digits after the sign: `#fff` passes, `fff` and `#ffff` don't.
 */
const COLOUR = /^#([A-Fa-f0-9]{6}|[A-Fa-f0-9]{3})$/;

interface ThemeColorPickerModalProps {
  /** What was entered stays while it is false. */
  isModalVisible?: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
  /**
   * Read only when the component mounts; a later change doesn't replace what was entered.
   */
  selectedColor?: string;
  handleSelectColor: (color: string) => void;
}

/** Whether a dark mark shows better on a colour than a white one. */
function isBright(colour: string): boolean {
  // Needs all six digits, as the presets have: `#fdc50c` gives 253, 197 and 12.
  const [red, green, blue] = [1, 3, 5].map((start) => parseInt(colour.slice(start, start + 2), 16));
  // Weighs green most and blue least, as the eye does. `#fdc50c` comes to about 193 and gets a
  // dark tick; `#e32322` comes to about 92 and gets a white one.
  return 0.299 * red + 0.587 * green + 0.114 * blue > 165;
}

/**
 * Without a colour only the style passed in shows, which leaves the preview an empty ring while
 * the code is not valid.
 */
function Swatch({ colour, style, children }: { colour?: string } & ViewProps) {
  return (
    <View
      style={[
        {
          width: 40,
          height: 40,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 20,
          backgroundColor: colour,
        },
        style,
      ]}
    >
      {children}
    </View>
  );
}

/** Offers a few colours, or any other by its code. */
export const ThemeColorPickerModal = observer(function ThemeColorPickerModal({
  isModalVisible,
  setIsModalVisible,
  selectedColor,
  handleSelectColor,
}: ThemeColorPickerModalProps) {
  const { NEWCOLORS } = preferencesStore;
  const [value, setValue] = useState(selectedColor ?? '');
  const [hasError, setHasError] = useState(false);
  const isColour = COLOUR.test(value);

  const apply = () => {
    // The button can be active with an unfinished code, since focus clears the error, so the check
    // is made again here. On failure the sheet stays open and nothing is handed over.
    setHasError(!isColour);
    if (!isColour) return;
    handleSelectColor(value);
    setIsModalVisible(false);
  };

  return (
    <BottomSheetModal
      hasCloseBtn
      isModalVisible={isModalVisible}
      onModalClose={() => setIsModalVisible(false)}
      label={t('chooseColor')}
      style={{ paddingHorizontal: 24 }}
    >
      <AppText style={{ marginBottom: 16, fontSize: 16, fontWeight: '700' }}>{t('chooseColor')}</AppText>
      <View accessibilityRole="radiogroup" style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        {PRESETS.map((preset) => (
          <Pressable
            key={preset}
            accessibilityRole="radio"
            accessibilityLabel={preset}
            aria-checked={preset === value}
            onPress={() => {
              setValue(preset);
              // An error left by an earlier code would otherwise stay and keep the button
              // inactive, though a preset is valid.
              setHasError(false);
            }}
            style={{ padding: 2.5 }}
          >
            <Swatch colour={preset}>
              {preset === value ? <SvgIcon name="check" size={16} isWhite={!isBright(preset)} isBlack /> : null}
            </Swatch>
          </Pressable>
        ))}
      </View>
      <View style={{ flexDirection: 'row', alignItems: 'flex-start', gap: 12 }}>
        <Swatch
          colour={isColour ? value : undefined}
          style={{ marginTop: 20, borderWidth: 2, borderColor: NEWCOLORS.border }}
        />
        <FloatingLabelInput
          placeholder={t('color')}
          value={value}
          autoCapitalize="none"
          autoCorrect={false}
          hasError={hasError}
          errorText={t('colorError')}
          onChangeText={setValue}
          onFocus={() => setHasError(false)}
          onBlur={() => setHasError(!isColour)}
          containerStyle={{ flex: 1, width: undefined }}
        />
      </View>
      <PrimaryButton
        title={t('apply')}
        deactive={!value || hasError}
        onPress={apply}
        style={{ marginTop: 40, marginBottom: 16 }}
      />
    </BottomSheetModal>
  );
});
