/*
 * Plays a video file inside the shared VideoWindow, which shows its loading sign until the first
 * frame has arrived.
 */
import { useState } from 'react';
import { VideoFile } from '@/core/platform/pictures/VideoFile';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { VideoWindow } from './VideoWindow';

interface VideoPlayerModalProps {
  videoUri?: string;
  onModalClose: () => void;
}

/** Plays a video file over the whole screen. */
export const VideoPlayerModal = whileOpen(function VideoPlayerModal({ videoUri, onModalClose }: VideoPlayerModalProps) {
  const { t } = useTranslation();
  // Goes from false to true and never back. GeneralDashboardSlider unmounts the window on closing,
  // so the next video begins with false again.
  const [isReady, setIsReady] = useState(false);
  return (
    <VideoWindow onClose={onModalClose} animationType="fade" backgroundColor="rgba(0,0,0,0.9)" isReady={isReady}>
      {videoUri ? <VideoFile address={videoUri} label={t('playVideo')} onFirstFrame={() => setIsReady(true)} /> : null}
    </VideoWindow>
  );
});
