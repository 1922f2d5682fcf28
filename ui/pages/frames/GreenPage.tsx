import type { ReactNode } from 'react';
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { ReloadButton } from '@/ui/buttons/ReloadButton';
import { useReloads } from '@/ui/buttons/reloads';
import { Palette } from '@/ui/look/Palette';
import { Heading } from '@/ui/text/Heading';
import { ScreenFrame } from './ScreenFrame';

interface GreenHeaderProps {
  title: string;
  /** Stands at the end of the heading's row. */
  action?: ReactNode;
}

interface GreenPageProps extends GreenHeaderProps {
  children: ReactNode;
}

/** A panel under a heading on the brand's green: the look of wizards, and of whatever comes before the user's own businesses. */
export const GreenPage = observer(function GreenPage({ children, ...header }: GreenPageProps) {
  const { landingGreen, bottomGreen, major } = preferencesStore.NEWCOLORS;
  return (
    <ScreenFrame>
      <LinearGradient colors={[landingGreen, bottomGreen]} style={StyleSheet.absoluteFill} />
      <GreenHeader {...header} />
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

const GreenHeader = observer(function GreenHeader({ title, action }: GreenHeaderProps) {
  const actionWidth = (action ? 60 : 0) + (useReloads() ? 40 : 0);
  return (
    <View style={{ minHeight: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 }}>
      {/* Keeps the title in the middle, until that needs the room. */}
      <View style={{ flex: 1 }} />
      <Heading numberOfLines={2} style={{ flexShrink: 1, textAlign: 'center', color: Palette.neutralDarkest }}>
        {title}
      </Heading>
      <View
        style={{
          flex: 1,
          minWidth: actionWidth,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'flex-end',
        }}
      >
        <ReloadButton color="black" />
        {action}
      </View>
    </View>
  );
});
