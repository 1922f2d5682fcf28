import type { ReactNode } from 'react';
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { ReloadButton } from '@/ui/buttons/ReloadButton';
import { Palette } from '@/ui/look/Palette';
import { Heading } from '@/ui/text/Heading';
import { ScreenFrame } from './ScreenFrame';

interface GreenPageProps {
  title: string;
  /** Stands at the end of the heading's row. */
  action?: ReactNode;
  children: ReactNode;
}

/** A panel under a heading on the brand's green: the look of wizards, and of whatever comes before the user's own businesses. */
export const GreenPage = observer(function GreenPage({ title, action, children }: GreenPageProps) {
  // A long title leaves the action its place, and stays in the middle.
  const side = { flex: 1, minWidth: action ? 60 : 0 };
  const { landingGreen, bottomGreen, major } = preferencesStore.NEWCOLORS;
  return (
    <ScreenFrame>
      <LinearGradient colors={[landingGreen, bottomGreen]} style={StyleSheet.absoluteFill} />
      <View style={{ minHeight: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 }}>
        <View style={[side, { alignItems: 'flex-start' }]}>
          <ReloadButton color="black" />
        </View>
        <Heading numberOfLines={2} style={{ flexShrink: 1, textAlign: 'center', color: Palette.neutralDarkest }}>
          {title}
        </Heading>
        <View style={[side, { alignItems: 'flex-end' }]}>{action}</View>
      </View>
      <View
        style={{
          flex: 1,
          borderTopStartRadius: 24,
          borderTopEndRadius: 24,
          overflow: 'hidden',
          backgroundColor: major,
        }}
      >
        {children}
      </View>
    </ScreenFrame>
  );
});
