import { useReducer, useRef } from 'react';
import type { Video } from './video';

/** The browser's own player is all that is needed, and far smaller than a package for it. */
export function useVideo(address: string, onEnd: () => void): Video {
  const player = useRef<HTMLVideoElement>(null);
  const [state, update] = useReducer(
    () => {
      const { currentTime = 0, duration = 0, paused = true } = player.current ?? {};
      return { time: currentTime, duration: Number.isFinite(duration) ? duration : 0, isPlaying: !paused };
    },
    { time: 0, duration: 0, isPlaying: false },
  );
  return {
    ...state,
    // Refused when the video cannot be loaded or is paused at once.
    play: () => void player.current?.play().catch(() => undefined),
    pause: () => player.current?.pause(),
    seek: (seconds) => {
      if (player.current) player.current.currentTime = seconds;
    },
    draw: (fit) => (
      <video
        ref={player}
        src={address}
        playsInline
        preload="metadata"
        onDurationChange={update}
        onTimeUpdate={update}
        onSeeking={update}
        onPlay={update}
        onPause={update}
        onEnded={onEnd}
        style={{ width: '100%', height: '100%', objectFit: fit }}
      />
    ),
  };
}
