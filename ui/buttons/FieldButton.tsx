import type { Ref } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, Text, type StyleProp, type TextStyle, type View, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { FittedText } from '@/ui/text/FittedText';
import { newTry } from '@/ui/toasts/toasts';

interface FieldButtonProps {
  /** Already translated: what was chosen, or what there is to choose. */
  title: string;
  /** Stands before the title, quieter than it and called a code, as that of a cash box looks like an amount. */
  code?: string;
  /** Read out before the title, when that holds only the chosen value. */
  label?: string;
  icon: IconName;
  /** The title stays on one line, drawn smaller where it is too long for that. */
  isOneLine?: boolean;
  /** Nothing was chosen yet, and something has to be. */
  required?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  ref?: Ref<View>;
}

/** Stands among a form's fields, and opens the window that fills it. */
export const FieldButton = observer(function FieldButton({
  title,
  code,
  label,
  icon,
  isOneLine,
  required,
  onPress,
  style,
  titleStyle,
  ref,
}: FieldButtonProps) {
  const { t } = useTranslation();
  const { border, darkGray, errorRed } = preferencesStore.NEWCOLORS;
  const before = code && `${t('CODE')} ${code} - `;
  const shown = before ? before + title : title;
  const Title = isOneLine ? FittedText : AppText;
  return (
    <Pressable
      ref={ref}
      accessibilityRole="button"
      accessibilityLabel={label ? `${label}, ${shown}` : before && shown}
      onPress={newTry(onPress)}
      style={({ pressed }) => [
        {
          minHeight: 48,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          gap: 8,
          paddingHorizontal: 16,
          borderWidth: 1,
          borderRadius: 10,
          borderColor: border,
          opacity: pressed ? 0.5 : 1,
        },
        style,
      ]}
    >
      <Title style={[{ flexShrink: 1, fontSize: 14 }, titleStyle]}>
        {before ? <Text style={{ color: darkGray, fontSize: 12 }}>{before}</Text> : null}
        {required ? (
          <>
            {title}
            <Text aria-hidden style={{ color: errorRed }}>
              {' *'}
            </Text>
          </>
        ) : (
          title
        )}
      </Title>
      <AppIcon name={icon} size={24} />
    </Pressable>
  );
});
