import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { deleteFile } from '@/core/platform/files/files';
import type { CameraControls, FilmLimits } from '@/core/platform/pictures/CameraStage';
import { t } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { rememberFile } from '@/features/onboarding/ownFiles';
import { ToastItAlert } from '@/ui/toasts/toasts';

export const SECONDS_TO_READ = 30;

/**
 * The countdown normally ends the film; the camera's own limit is only a safeguard. At this rate, the file stays below
 * its size limit.
 */
export const FILM: FilmLimits = { seconds: SECONDS_TO_READ + 2, bytes: 5 * 1024 * 1024, bitsPerSecond: 1_200_000 };

/** The camera opens a moment before its picture is steady. */
const START_AFTER_MS = 500;

/** One recording. Its film arrives some time after the camera has stopped. */
interface Recording {
  isFinished?: boolean;
  /** The film isn't wanted any more. */
  isDropped?: boolean;
}

interface Film {
  videoUri: string | undefined;
  setVideoUri: (uri: string) => void;
  onComplete: (uri: string) => void;
}

/** Records one film as soon as the camera is ready, and keeps it until the applicant finishes. */
export function useFilm({ videoUri, setVideoUri, onComplete }: Film) {
  const camera = useRef<CameraControls>(null);
  const recording = useRef<Recording>(undefined);
  const [startTime, setStartTime] = useState<number>();
  const [isReady, setIsReady] = useState(false);

  const record = useLatestCallback(async () => {
    if (!camera.current || recording.current || videoUri) return;
    const current: Recording = {};
    recording.current = current;
    setStartTime(Date.now());
    try {
      const uri = await camera.current.record();
      if (current.isDropped) {
        deleteFile(uri);
        return;
      }
      rememberFile(uri);
      setVideoUri(uri);
      if (current.isFinished) onComplete(uri);
    } catch {
      if (current.isDropped) return;
      ToastItAlert(t('VIDEO_RECORDING_ERROR'));
    }
    recording.current = undefined;
    setStartTime(undefined);
  });
  useEffect(() => {
    if (!isReady) return undefined;
    const timer = setTimeout(() => void record(), START_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isReady, record]);

  const drop = useLatestCallback(() => {
    if (!recording.current) return;
    recording.current.isDropped = true;
    camera.current?.stop();
  });
  // In a layout effect, as the camera's controls are gone when other effects are cleaned up.
  useLayoutEffect(() => drop, [drop]);

  const finish = () => {
    if (recording.current) {
      recording.current.isFinished = true;
      camera.current?.stop();
    } else if (videoUri) onComplete(videoUri);
  };

  return {
    camera,
    /** While it records. */
    startTime,
    onReady: () => setIsReady(true),
    finish,
    /** Whether the camera is recording, and the applicant hasn't finished. */
    isRunning: () => recording.current !== undefined && !recording.current.isFinished,
  };
}
