import { useEffect, useState } from 'react';
import { Animated, Platform, View, type ViewStyle } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { animate } from '@/ui/look/animate';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';

const SHRINKING_MS = 300;

// Android moves the screen by `LayoutAnimation`. In a browser a sudden jump would also lose the tap that caused it.
const smoothly = (
  Platform.OS === 'web' ? { transitionProperty: 'height, opacity', transitionDuration: `${SHRINKING_MS}ms` } : {}
) as ViewStyle;

/** The logo and the heading; while a field has the focus, a small heading alone, which leaves the room to the form. */
export function LoginHeader({ isCompact }: { isCompact: boolean }) {
  const { t } = useTranslation();
  const [scale] = useState(() => new Animated.Value(1));
  useEffect(() => animate(scale, isCompact ? 0.66 : 1, SHRINKING_MS), [isCompact, scale]);
  return (
    <View style={[{ height: isCompact ? 52 : 152, alignItems: 'center', justifyContent: 'center' }, smoothly]}>
      <View
        aria-hidden={isCompact}
        style={[{ height: isCompact ? 0 : 60, opacity: isCompact ? 0 : 1, overflow: 'hidden' }, smoothly]}
      >
        <Picture
          source={require('@/assets/images/logo-black-white.svg')}
          contentFit="contain"
          accessibilityLabel="Pelora"
          style={{ width: 184, height: 48 }}
        />
      </View>
      <Animated.View style={{ transform: [{ scale }] }}>
        <AppText
          accessibilityRole="header"
          style={{ fontSize: 22, fontWeight: '900', textAlign: 'center', color: Palette.neutralDarkest }}
        >
          {t('ENTER_PELORA')}
        </AppText>
      </Animated.View>
    </View>
  );
}
