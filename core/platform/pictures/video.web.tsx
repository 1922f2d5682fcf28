import { useRef, useState } from 'react';
import type { Video } from './video';

/** The browser's own player is all that is needed, and far smaller than a package for it. */
export function useVideo(address: string, onEnd: () => void): Video {
  const player = useRef<HTMLVideoElement>(null);
  const [state, setState] = useState({ time: 0, duration: 0, isPlaying: false });
  const update = () => {
    if (!player.current) return;
    const { currentTime, duration, paused } = player.current;
    setState({ time: currentTime, duration: Number.isFinite(duration) ? duration : 0, isPlaying: !paused });
  };
  return {
    ...state,
    // Refused when the video cannot be loaded or is paused at once.
    play: () => void player.current?.play().catch(() => undefined),
    pause: () => player.current?.pause(),
    seek: (seconds) => {
      if (player.current) player.current.currentTime = seconds;
      update();
    },
    draw: (fit) => (
      // oxlint-disable-next-line jsx-a11y/media-has-caption -- the videos come without captions
      <video
        ref={player}
        src={address}
        playsInline
        preload="metadata"
        onDurationChange={update}
        onTimeUpdate={update}
        onPlay={update}
        onPause={update}
        onEnded={onEnd}
        style={{ width: '100%', height: '100%', objectFit: fit }}
      />
    ),
  };
}
