import type { ReactNode } from 'react';
import { useEvent, useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';

/** One video, its state in seconds, and what can be done with it. What cannot be loaded stays as it is. */
export interface Video {
  time: number;
  /** 0 until it is known. */
  duration: number;
  isPlaying: boolean;
  play: () => void;
  pause: () => void;
  seek: (seconds: number) => void;
  /** Where the picture is drawn: whole, or filling the space. A new place goes on from where the video stands. */
  draw: (fit: 'contain' | 'cover') => ReactNode;
}

export function useVideo(address: string, onEnd: () => void): Video {
  const player = useVideoPlayer(address, (created) => {
    created.timeUpdateEventInterval = 0.25;
  });
  const { isPlaying } = useEvent(player, 'playingChange', { isPlaying: player.playing });
  useEvent(player, 'timeUpdate');
  useEventListener(player, 'playToEnd', onEnd);
  return {
    time: player.currentTime,
    duration: player.duration,
    isPlaying,
    play: () => player.play(),
    pause: () => player.pause(),
    seek: (seconds) => player.seekBy(seconds - player.currentTime),
    draw: (fit) => (
      <VideoView
        player={player}
        nativeControls={false}
        contentFit={fit}
        // The default surface ignores rounded corners.
        surfaceType="textureView"
        style={{ width: '100%', height: '100%' }}
      />
    ),
  };
}
