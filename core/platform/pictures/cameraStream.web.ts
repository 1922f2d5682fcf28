import { useEffect, useRef } from 'react';
import { useLatestCallback } from '@/core/useLatestCallback';

interface StreamCalls {
  open: () => Promise<MediaStream>;
  /** The picture is there. What it gives is called when the caller goes. */
  onStart: (video: HTMLVideoElement, stream: MediaStream) => (() => void) | void;
  onUnavailable: () => void;
}

/** For a page's video element: shows the camera, and switches it off when the caller goes. */
export function useCameraStream({ open, onStart, onUnavailable }: StreamCalls) {
  const video = useRef<HTMLVideoElement>(null);
  const openStream = useLatestCallback(open);
  const reportStart = useLatestCallback(onStart);
  const reportUnavailable = useLatestCallback(onUnavailable);
  useEffect(() => {
    let isOver = false;
    let stream: MediaStream | undefined;
    let leave: (() => void) | void;
    const stop = () => stream?.getTracks().forEach((track) => track.stop());
    const start = async () => {
      stream = await openStream();
      if (isOver || !video.current) {
        stop();
        return;
      }
      video.current.srcObject = stream;
      await video.current.play();
      if (!isOver) leave = reportStart(video.current, stream);
    };
    start().catch(() => {
      stop();
      if (!isOver) reportUnavailable();
    });
    return () => {
      isOver = true;
      leave?.();
      stop();
    };
  }, [openStream, reportStart, reportUnavailable]);
  return video;
}
