/*
 * Lays the buttons and the seek bar over a video and hides them after a while without touches.
 * Three looks follow one another by timer: shown for 5000 ms, fading for 500, then hidden, where
 * the controls are taken out of the tree and a button over the whole area is left to bring them
 * back. Position, length and playing state are read from the video itself, while starting it and
 * switching the frame are left to the caller.
 */
import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import type { Video } from '@/core/platform/pictures/video';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { Slider } from '@/ui/choices/Slider';
import { animate } from '@/ui/look/animate';
import { leftToRightProps, leftToRightStyle } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { canFillScreen } from './FullScreenFrame';

interface VideoControlsProps {
  video: Video;
  /**
   * The caller's own function rather than `video.play`, because starting also takes the cover
   * away.
   */
  play: () => void;
  isFullScreen: boolean;
  switchTo: (isFullScreen: boolean) => void;
}

const FADE_MS = 500;
/**
 * Counted from the start of the fade-in, so controls that were hidden stand fully visible for
 * about 4500 ms of it.
 */
const SHOWN_MS = 5000;

/** Seconds as minutes and seconds. */
const clock = (seconds: number) => `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;

/** The buttons and the seek bar over a video. They fade away when they are left alone. */
export const VideoControls = observer(function VideoControls({
  video,
  play,
  isFullScreen,
  switchTo,
}: VideoControlsProps) {
  const { t } = useTranslation();
  const [opacity] = useState(() => new Animated.Value(1));
  const [look, setLook] = useState<'shown' | 'fading' | 'hidden'>('shown');
  // Counts the touches, each of which gives the controls their whole time again.
  const [touches, setTouches] = useState(0);
  const { time, duration, isPlaying } = video;

  // Unless the controls are hidden, a touch or a change of look clears the old timer and sets a
  // new one. A touch 4000 ms after they appeared thus moves the fade from 5000 to 9000, and they
  // are hidden at 9500.
  useEffect(() => {
    if (look === 'hidden') return undefined;
    const isShown = look === 'shown';
    animate(opacity, isShown ? 1 : 0, FADE_MS);
    // The second timer lasts as long as the fade-out, so the controls leave the tree when they
    // have become invisible.
    const timer = setTimeout(() => setLook(isShown ? 'fading' : 'hidden'), isShown ? SHOWN_MS : FADE_MS);
    return () => clearTimeout(timer);
  }, [look, touches, opacity]);

  const countTouch = () => setTouches((count) => count + 1);
  const seek = (seconds: number) => {
    // A drag is counted as a touch only where it starts, so each change counts again and the bar
    // doesn't fade while a long drag is moving it.
    countTouch();
    video.seek(seconds);
  };

  return (
    <View
      style={StyleSheet.absoluteFill}
      // Sees every touch and leaves it to the buttons.
      onStartShouldSetResponderCapture={() => {
        countTouch();
        // The capture phase asks this view before its children; `true` would take the touch away
        // from them.
        return false;
      }}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('showVideoControls')}
        style={StyleSheet.absoluteFill}
        onPress={() => setLook(look === 'shown' ? 'fading' : 'shown')}
      />
      {look === 'hidden' ? null : (
        <Animated.View
          pointerEvents="box-none"
          style={[StyleSheet.absoluteFill, { opacity, justifyContent: 'space-between' }]}
        >
          <View style={{ alignItems: 'flex-start', padding: 8 }}>
            {isFullScreen ? (
              <IconButton
                icon={isRtl() ? 'arrow-forward' : 'arrow-back'}
                color="white"
                label={t('BACK')}
                onPress={() => switchTo(false)}
              />
            ) : null}
          </View>
          <View
            {...leftToRightProps}
            style={[
              {
                flexDirection: 'row',
                alignItems: 'center',
                gap: 8,
                paddingHorizontal: 8,
                backgroundColor: 'rgba(0,0,0,0.5)',
              },
              leftToRightStyle,
            ]}
          >
            <IconButton
              icon={isPlaying ? 'pause' : 'play'}
              color="white"
              label={isPlaying ? t('pauseVideo') : t('playVideo')}
              onPress={isPlaying ? () => video.pause() : play}
            />
            <Slider
              value={time}
              maximum={duration}
              onChange={seek}
              label={t('videoPosition')}
              valueText={clock(time)}
              step={5}
              colour={preferencesStore.NEWCOLORS.primary}
            />
            <AppText style={{ fontSize: 12, color: 'white' }}>{clock(duration)}</AppText>
            {canFillScreen ? (
              <IconButton
                icon={isFullScreen ? 'full-screen-exit' : 'full-screen'}
                color="white"
                label={isFullScreen ? t('leaveFullScreen') : t('enterFullScreen')}
                onPress={() => switchTo(!isFullScreen)}
              />
            ) : null}
          </View>
        </Animated.View>
      )}
    </View>
  );
});
