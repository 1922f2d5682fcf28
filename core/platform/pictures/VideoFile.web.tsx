import { useEffect, useRef } from 'react';
import { useLatestCallback } from '@/core/useLatestCallback';
import type { VideoFileProps } from './VideoFile';

export function VideoFile({ address, label, onFirstFrame }: VideoFileProps) {
  const player = useRef<HTMLVideoElement>(null);
  const report = useLatestCallback(onFirstFrame);
  // A cached video can be ready before the listener is attached.
  useEffect(() => {
    if (player.current && player.current.readyState >= HTMLMediaElement.HAVE_CURRENT_DATA) report();
  }, [report]);
  return (
    // oxlint-disable-next-line jsx-a11y/media-has-caption -- the videos come without captions
    <video
      ref={player}
      src={address}
      aria-label={label}
      autoPlay
      controls
      playsInline
      onLoadedData={onFirstFrame}
      style={{ width: '100%', height: '100%', objectFit: 'contain' }}
    />
  );
}
