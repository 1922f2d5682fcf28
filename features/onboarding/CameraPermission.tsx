import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface CameraPermissionProps {
  /** Why it is needed. */
  text: string;
  onAllow: () => void;
  /** Other ways on. */
  children?: ReactNode;
}

/** Stands on the black ground of a camera that isn't allowed. */
export function CameraPermission({ text, onAllow, children }: CameraPermissionProps) {
  const { t } = useTranslation();
  return (
    <View style={{ width: '100%', maxWidth: 360, padding: 32, gap: 16 }}>
      <AppText style={{ fontSize: 16, lineHeight: 28, textAlign: 'center', color: 'white' }}>{text}</AppText>
      <PrimaryButton
        title={t('GRANT_PERMISSION')}
        onPress={onAllow}
        // The same colours in both themes, as the ground is always black.
        style={{ backgroundColor: Palette.primary }}
        titleStyle={{ color: Palette.neutralDarkest }}
      />
      {children}
    </View>
  );
}
