import { useState } from 'react';
import { VideoFile } from '@/core/platform/pictures/VideoFile';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { VideoWindow } from './VideoWindow';

interface VideoPlayerModalProps {
  videoUri?: string;
  isModalVisible: boolean;
  onModalClose: () => void;
}

/** Plays a video file over the whole screen. */
export function VideoPlayerModal({ videoUri, isModalVisible, onModalClose }: VideoPlayerModalProps) {
  const { t } = useTranslation();
  const [isReady, setIsReady] = useState(false);
  return (
    <VideoWindow
      isVisible={isModalVisible}
      onClose={onModalClose}
      animationType="fade"
      backgroundColor="rgba(0,0,0,0.9)"
      isReady={isReady}
    >
      {/* Removed at once on closing, so that the sound doesn't go on while the window fades. */}
      {videoUri && isModalVisible ? (
        <VideoFile address={videoUri} label={t('playVideo')} onFirstFrame={() => setIsReady(true)} />
      ) : null}
    </VideoWindow>
  );
}
