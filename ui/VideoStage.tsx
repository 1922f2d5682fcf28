import { useEffect, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { AppIcon } from './AppIcon';
import { FullScreenFrame } from './FullScreenFrame';
import { reportWatchedVideo } from './reportWatchedVideo';
import { VideoControls } from './VideoControls';

/** The video with its controls. One player serves both views, so a switch between them keeps the position. */
export const VideoStage = observer(function VideoStage({ videoUrl }: { videoUrl: string }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const [isCovered, setIsCovered] = useState(true);
  const [isFullScreen, setIsFullScreen] = useState(false);
  const player = useVideoPlayer(videoUrl, (created) => {
    created.timeUpdateEventInterval = 0.25;
  });

  useEffect(() => navigation.addListener('blur', () => player.pause()), [navigation, player]);

  useEventListener(player, 'playToEnd', () => {
    player.pause();
    player.currentTime = 0;
    setIsCovered(true);
    reportWatchedVideo(videoUrl);
  });

  const play = () => {
    setIsCovered(false);
    // A video that cannot be loaded stays as it is.
    if (player.status !== 'error') player.play();
  };
  const switchTo = (isFull: boolean) => {
    player.pause();
    setIsFullScreen(isFull);
  };

  return (
    <FullScreenFrame isFullScreen={isFullScreen} onLeave={() => switchTo(false)}>
      <VideoView
        player={player}
        nativeControls={false}
        // The other kind of surface ignores the round corners of the frame.
        surfaceType="textureView"
        playsInline
        contentFit={isFullScreen ? 'contain' : 'cover'}
        style={{ width: '100%', height: '100%' }}
      />
      {isCovered && !isFullScreen ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('playVideo')}
          onPress={play}
          style={[
            StyleSheet.absoluteFill,
            { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.3)' },
          ]}
        >
          <View
            style={{
              width: 64,
              height: 64,
              borderRadius: 32,
              alignItems: 'center',
              justifyContent: 'center',
              backgroundColor: 'rgba(255,255,255,0.85)',
            }}
          >
            <AppIcon name="play" size={32} isBlack />
          </View>
        </Pressable>
      ) : (
        <VideoControls player={player} play={play} isFullScreen={isFullScreen} switchTo={switchTo} />
      )}
    </FullScreenFrame>
  );
});
