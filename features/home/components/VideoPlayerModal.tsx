/*
 * Shows a video file in a dark full-screen window with a loading layer above the player until the
 * first frame arrives. The player is mounted only while there is an address and the window is
 * meant to be visible. The close button is drawn last, above both, and shares its handler with the
 * window's back action.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VideoFile } from '@/app/platform/VideoFile';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { Loading } from '@/ui/Loading';
import { ModalWindow } from '@/ui/ModalWindow';
import { WindowCloseButton } from './WindowCloseButton';

interface VideoPlayerModalProps {
  /**
   * Without an address the window can still open, but no player is mounted.
   */
  videoUri?: string;
  isModalVisible: boolean;
  onModalClose: () => void;
}

/** Plays a video file over the whole screen. */
export function VideoPlayerModal({ videoUri, isModalVisible, onModalClose }: VideoPlayerModalProps) {
  const { t } = useTranslation();
  const [isReady, setIsReady] = useState(false);
  return (
    <ModalWindow isModalVisible={isModalVisible} animationType="fade" label={t('playVideo')} onBack={onModalClose}>
      <View style={{ flex: 1, backgroundColor: 'rgba(0,0,0,0.9)' }}>
        {/* Silent at once when it closes, while the window still fades. */}
        {videoUri && isModalVisible ? (
          <VideoFile address={videoUri} label={t('playVideo')} onFirstFrame={() => setIsReady(true)} />
        ) : null}
        {isReady ? null : (
          <View style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}>
            <Loading />
          </View>
        )}
        <WindowCloseButton onPress={onModalClose} />
      </View>
    </ModalWindow>
  );
}
