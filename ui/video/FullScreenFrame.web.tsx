import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { lockOrientation } from '@/core/platform/window/orientation';
import { useLatestCallback } from '@/core/useLatestCallback';
import type { FullScreenFrameProps } from './FullScreenFrame';

/** Some phones' browsers give the whole screen to no page. */
export const canFillScreen = typeof document !== 'undefined' && document.fullscreenEnabled;

/** The browser itself spreads the frame over the screen, so the video in it goes on undisturbed. */
export function FullScreenFrame({ isFullScreen, onLeave, children }: FullScreenFrameProps) {
  const frame = useRef<View>(null);
  const leave = useLatestCallback(onLeave);

  useEffect(() => {
    const element = frame.current as unknown as HTMLElement | null;
    if (!isFullScreen || !element) return undefined;
    const watch = () => {
      if (!document.fullscreenElement) leave();
    };
    element.requestFullscreen().then(
      () => lockOrientation('landscape'),
      () => leave(),
    );
    document.addEventListener('fullscreenchange', watch);
    return () => {
      document.removeEventListener('fullscreenchange', watch);
      if (document.fullscreenElement) void document.exitFullscreen();
    };
  }, [isFullScreen, leave]);

  return (
    <View ref={frame} style={{ flex: 1, backgroundColor: 'black' }}>
      {children}
    </View>
  );
}
