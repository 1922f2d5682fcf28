import { useEffect, type ReactNode } from 'react';
import { Modal, StatusBar, View } from 'react-native';
import { lockOrientation } from '@/core/platform/window/orientation';

export interface FullScreenFrameProps {
  isFullScreen: boolean;
  /** Called when the user or the system leaves full screen by other means than the content's own. */
  onLeave: () => void;
  children: ReactNode;
}

export const canFillScreen = true;

/** Shows its content in place or, lying on its side, on the whole screen. */
export function FullScreenFrame({ isFullScreen, onLeave, children }: FullScreenFrameProps) {
  useEffect(() => {
    if (!isFullScreen) return undefined;
    void lockOrientation('landscape');
    return () => void lockOrientation('portrait');
  }, [isFullScreen]);

  if (!isFullScreen) return <View style={{ flex: 1 }}>{children}</View>;
  return (
    <Modal
      visible
      animationType="fade"
      supportedOrientations={['landscape']}
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onLeave}
    >
      <StatusBar hidden />
      <View style={{ flex: 1, backgroundColor: 'black' }}>{children}</View>
    </Modal>
  );
}
