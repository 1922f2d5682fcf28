/*
 * Draws a centred row with an outlined cancel button before a filled one that carries the caller's
 * title. It keeps no state: taps go straight to the two callbacks, and whether the filled button
 * can be used is decided by the caller. Both buttons share one component, which picks its colours
 * from the current theme.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { MAX_WIDTH } from '@/ui/look/layout';
import { AppText } from '@/ui/text/AppText';

interface PickerButtonsProps {
  /** The text of the button that takes the choice over. */
  title: string;
  onPress: () => void;
  /** There is nothing to take over, or nothing allowed. */
  isOff: boolean;
  onCancel: () => void;
}

/** The two buttons at the foot of a picker's dialog. */
export function PickerButtons({ title, onPress, isOff, onCancel }: PickerButtonsProps) {
  const { t } = useTranslation();
  return (
    <View
      style={{
        flexDirection: 'row',
        justifyContent: 'space-evenly',
        alignSelf: 'center',
        width: '100%',
        maxWidth: 360,
        marginTop: 12,
      }}
    >
      <PickerButton title={t('cancel')} onPress={onCancel} />
      <PickerButton title={title} onPress={onPress} isFilled isOff={isOff} />
    </View>
  );
}

/**
 * An observer of its own, because it reads the theme from the store and the row around it does
 * not. Both flags default to false, which gives the cancel button: outlined and always enabled.
 */
const PickerButton = observer(function PickerButton({
  title,
  onPress,
  isFilled = false,
  isOff = false,
}: {
  title: string;
  onPress: () => void;
  isFilled?: boolean;
  isOff?: boolean;
}) {
  const { NEWCOLORS } = preferencesStore;
  // Painted only when `isFilled` is set; an outlined button leaves its background undefined and
  // uses the primary colour for its text instead.
  const ground = isOff ? NEWCOLORS.neutralLighter : NEWCOLORS.primary;
  return (
    <Pressable
      accessibilityRole="button"
      disabled={isOff}
      onPress={onPress}
      style={({ pressed }) => ({
        width: MAX_WIDTH / 4,
        minHeight: 44,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 1,
        borderRadius: MAX_WIDTH / 8,
        borderColor: isOff ? NEWCOLORS.border : NEWCOLORS.primary,
        backgroundColor: isFilled ? ground : undefined,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <AppText
        style={{ fontSize: MAX_WIDTH / 30, fontWeight: '700', color: isFilled ? NEWCOLORS.major : NEWCOLORS.primary }}
      >
        {title}
      </AppText>
    </Pressable>
  );
});
