import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';
import { newTry } from '@/ui/toasts/toasts';

interface UploadBoxProps {
  /** Already translated. */
  title: string;
  /** The address of the picture that the box shows. */
  picture?: string;
  /** Fills the box in the place of a picture, and names it. */
  content?: ReactNode;
  /** Of the box, width to height. */
  aspectRatio?: number;
  /** What can be chosen; a text on pictures without it. */
  hint?: string;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Stands over the box. */
  children?: ReactNode;
}

/** The dashed box that asks for a picture or a file, with its caption and hint. */
export const UploadBox = observer(function UploadBox({
  title,
  picture,
  content,
  aspectRatio = 24 / 13,
  hint,
  onPress,
  disabled = false,
  style,
  children,
}: UploadBoxProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  return (
    <View style={[{ width: '100%', maxWidth: 360, alignSelf: 'center' }, style]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={content ? undefined : title}
        disabled={disabled}
        onPress={newTry(onPress)}
        style={({ pressed }) => pressed && { opacity: 0.6 }}
      >
        <View
          style={{
            width: '100%',
            aspectRatio,
            alignItems: 'center',
            justifyContent: 'center',
            borderWidth: 1,
            borderStyle: 'dashed',
            borderRadius: 12,
            borderColor: NEWCOLORS.neutralLight,
            backgroundColor: disabled ? NEWCOLORS.neutralBody : undefined,
          }}
        >
          {content ??
            (picture ? (
              <Picture
                accessibilityLabel={title}
                source={picture}
                contentFit="contain"
                style={{ width: 98, height: 98 }}
              />
            ) : (
              <AppIcon name="image" size={48} style={{ opacity: 0.3 }} />
            ))}
        </View>
        <AppText
          style={{
            marginTop: 8,
            fontSize: 14,
            fontWeight: '700',
            textAlign: 'center',
            color: disabled ? NEWCOLORS.neutralDark : NEWCOLORS.primary,
          }}
        >
          {title}
        </AppText>
      </Pressable>
      {disabled ? null : (
        <AppText style={{ marginTop: 4, fontSize: 12, textAlign: 'center', color: NEWCOLORS.neutralDarker }}>
          {hint ?? t('UPLOAD_LIMITATION_DESC')}
        </AppText>
      )}
      {children}
    </View>
  );
});
