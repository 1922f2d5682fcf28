import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { Picture } from '@/ui/look/Picture';
import { useInsets } from '@/ui/look/useInsets';
import { AppText } from '@/ui/text/AppText';
import { VideoPlayer } from '@/ui/video/VideoPlayer';

interface VideoIntroLayoutProps {
  videoUrl: string;
  infoTextTitle?: string;
  infoText?: string;
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Introduces a part of the app with a video and a few words. */
export const VideoIntroLayout = observer(function VideoIntroLayout({
  videoUrl,
  infoTextTitle,
  infoText,
  footer,
  style,
}: VideoIntroLayoutProps) {
  const { NEWCOLORS } = preferencesStore;
  const { top, bottom } = useInsets();
  return (
    <View style={{ flex: 1, paddingTop: top, paddingBottom: bottom, backgroundColor: NEWCOLORS.major }}>
      <View aria-hidden style={StyleSheet.absoluteFill}>
        <Picture source={require('@/assets/images/empty-video-bg.svg')} contentFit="cover" style={{ flex: 1 }} />
      </View>
      <ScrollView contentContainerStyle={[{ flexGrow: 1, justifyContent: 'center', padding: 16 }, style]}>
        <VideoPlayer videoUrl={videoUrl} aspectRatio={16 / 9} />
        {infoText ? (
          <View style={{ marginTop: 16, padding: 20, gap: 8, borderRadius: 20, backgroundColor: NEWCOLORS.major }}>
            {infoTextTitle ? <AppText style={{ fontSize: 14, fontWeight: '700' }}>{infoTextTitle}</AppText> : null}
            <AppText>{infoText}</AppText>
          </View>
        ) : null}
      </ScrollView>
      {footer}
    </View>
  );
});
