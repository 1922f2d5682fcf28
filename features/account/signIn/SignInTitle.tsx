import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Palette } from '@/ui/look/Palette';
import { FittedText } from '@/ui/text/FittedText';

/** The title row of a sign-in screen, with at most one control at its end. */
export function SignInTitle({ title, children }: { title: string; children?: ReactNode }) {
  return (
    <View style={{ height: 64, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 }}>
      <View style={{ width: 64 }} />
      <FittedText
        accessibilityRole="header"
        style={{ flex: 1, fontSize: 18, fontWeight: '900', textAlign: 'center', color: Palette.neutralDarkest }}
      >
        {title}
      </FittedText>
      <View style={{ width: 64, alignItems: 'flex-end' }}>{children}</View>
    </View>
  );
}
