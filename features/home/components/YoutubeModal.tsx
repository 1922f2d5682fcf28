/*
 * Shows a web page with a video in a full-screen window, hidden behind a loading layer until the
 * page has loaded. While the window is visible, a change of the app's state closes it through the
 * same callback as the close button and the back action.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { WebPage } from '@/app/platform/WebPage';
import { preferencesStore } from '@/app/stores/preferences';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { Loading } from '@/ui/Loading';
import { ModalWindow } from '@/ui/ModalWindow';
import { WindowCloseButton } from './WindowCloseButton';

interface YoutubeModalProps {
  visible: boolean;
  /** The address of a page that holds nothing but the video. */
  videoUrl: string;
  onModalClose: () => void;
}

/** Plays a video of the video-sharing service over the whole screen, until the user leaves it or the app. */
export function YoutubeModal({ visible, videoUrl, onModalClose }: YoutubeModalProps) {
  const { t } = useTranslation();
  // Holds the loaded address rather than a flag. When videoUrl changes from A to B, the two differ
  // at once, so the page is hidden again until B has loaded, with no reset needed.
  const [loadedUrl, setLoadedUrl] = useState('');
  // Calls the newest onModalClose without making it a dependency, so a new callback does not renew
  // the subscription.
  const leave = useEffectEvent(() => onModalClose());
  useEffect(() => {
    if (!visible) return undefined;
    const subscription = AppState.addEventListener('change', () => leave());
    return () => subscription.remove();
  }, [visible]);
  const isLoaded = loadedUrl === videoUrl;
  return (
    <ModalWindow isModalVisible={visible} animationType="slide" label={t('playVideo')} onBack={onModalClose}>
      <View style={{ flex: 1, backgroundColor: 'black' }}>
        <WebPage
          url={videoUrl}
          referer={preferencesStore.websiteUrl}
          label={t('playVideo')}
          onLoadEnd={() => setLoadedUrl(videoUrl)}
          style={{ flex: 1, opacity: isLoaded ? 1 : 0, backgroundColor: 'black' }}
        />
        {isLoaded ? null : (
          <View style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}>
            <Loading />
          </View>
        )}
        <WindowCloseButton onPress={onModalClose} />
      </View>
    </ModalWindow>
  );
}
