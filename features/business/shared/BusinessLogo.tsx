import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';
import { initialOf } from '@/ui/text/initialOf';

interface BusinessLogoProps {
  name: string;
  logoUrl?: string;
  size: number;
  /** How the picture meets the frame. */
  contentFit?: 'cover' | 'contain';
  style?: StyleProp<ViewStyle>;
}

/** A business's logo on white, or the first letter of its name. */
export function BusinessLogo({ name, logoUrl, size, contentFit = 'cover', style }: BusinessLogoProps) {
  return (
    <View
      aria-hidden
      style={[
        {
          width: size,
          height: size,
          alignItems: 'center',
          justifyContent: 'center',
          overflow: 'hidden',
          backgroundColor: Palette.neutralWhite,
        },
        style,
      ]}
    >
      <Picture
        source={logoUrl}
        cachePolicy="disk"
        contentFit={contentFit}
        fallback={
          <AppText style={{ fontSize: size / 2, fontWeight: '900', color: Palette.neutralDarkest }}>
            {initialOf(name)}
          </AppText>
        }
        style={{ width: '100%', height: '100%' }}
      />
    </View>
  );
}
