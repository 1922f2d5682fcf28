/*
 * Holds one video and decides what lies over it: in its place a cover with a play button at first
 * and after the end, otherwise the controls, which the whole screen has throughout. The video and
 * both states are kept here, above the frame, so they outlast a frame that mounts its content
 * anew.
 */
import { useEffect, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet } from 'react-native';
import { useVideo } from '@/core/platform/pictures/video';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { AppIcon } from '@/ui/icons/AppIcon';
import { FullScreenFrame } from './FullScreenFrame';
import { reportWatchedVideo } from './reportWatchedVideo';
import { VideoControls } from './VideoControls';
import { Badge } from '@/ui/icons/Badge';

/** The video with its controls, in its place or on the whole screen. */
export const VideoStage = observer(function VideoStage({ videoUrl }: { videoUrl: string }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const [isCovered, setIsCovered] = useState(true);
  const [isFullScreen, setIsFullScreen] = useState(false);
  // The callback uses `video` before this statement has assigned it, so it must not run until the
  // hook has returned. It leaves the video paused at its start, ready for the next play.
  const video = useVideo(videoUrl, () => {
    video.pause();
    video.seek(0);
    setIsCovered(true);
    reportWatchedVideo(videoUrl);
  });

  const pause = useLatestCallback(() => video.pause());
  // `addListener` returns its own unsubscriber, which serves as the effect's cleanup.
  useEffect(() => navigation.addListener('blur', pause), [navigation, pause]);

  const play = () => {
    setIsCovered(false);
    video.play();
  };
  const switchTo = (isFull: boolean) => {
    // Playback stops at a switch in either direction, and nothing here but `play` starts it again.
    video.pause();
    setIsFullScreen(isFull);
  };

  return (
    <FullScreenFrame isFullScreen={isFullScreen} onLeave={() => switchTo(false)}>
      {video.draw(isFullScreen ? 'contain' : 'cover')}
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
          <Badge size={64} fill="rgba(255,255,255,0.85)">
            <AppIcon name="play" size={32} isBlack />
          </Badge>
        </Pressable>
      ) : (
        <VideoControls
          // A new key shows the controls again after the video has ended on the whole screen.
          key={String(isCovered)}
          video={video}
          play={play}
          isFullScreen={isFullScreen}
          switchTo={switchTo}
        />
      )}
    </FullScreenFrame>
  );
});
