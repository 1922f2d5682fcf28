import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { WebPage } from '@/core/platform/WebPage';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { VideoWindow } from './VideoWindow';

interface YoutubeModalProps {
  visible: boolean;
  /** The address of a page that holds nothing but the video. */
  videoUrl: string;
  onModalClose: () => void;
}

/** Plays a video of the video-sharing service over the whole screen, until the user leaves it or the app. */
export function YoutubeModal({ visible, videoUrl, onModalClose }: YoutubeModalProps) {
  const { t } = useTranslation();
  const [loadedUrl, setLoadedUrl] = useState('');
  const leave = useLatestCallback(onModalClose);
  useEffect(() => {
    if (!visible) return undefined;
    const subscription = AppState.addEventListener('change', () => leave());
    return () => subscription.remove();
  }, [visible, leave]);
  const isLoaded = loadedUrl === videoUrl;
  return visible ? (
    <VideoWindow onClose={onModalClose} animationType="slide" backgroundColor="black" isReady={isLoaded}>
      <WebPage
        url={videoUrl}
        referer={preferencesStore.websiteUrl}
        label={t('playVideo')}
        onLoadEnd={() => setLoadedUrl(videoUrl)}
        style={{ flex: 1, opacity: isLoaded ? 1 : 0, backgroundColor: 'black' }}
      />
    </VideoWindow>
  ) : null;
}
