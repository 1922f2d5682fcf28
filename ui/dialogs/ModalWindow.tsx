import { createContext, useContext, useLayoutEffect, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Modal, View } from 'react-native';
import { noteFocus } from '@/core/platform/window/coveredFocus';
import { t } from '@/core/translations/LanguageProvider';
import { ReloadScope } from '@/ui/buttons/reloads';
import { useCover } from '@/ui/look/covers';
import { PortalHost, useSettling } from '@/ui/look/Portal';
import { useHasBeenOpen } from './useHasBeenOpen';
import { useScreenFocus } from './useScreenFocus';

interface ModalWindowProps {
  isModalVisible: boolean;
  /** The system's back action, or Escape. */
  onBack: () => void;
  animationType: 'slide' | 'fade' | 'none';
  /** What a screen reader calls the window. */
  label?: string;
  children: ReactNode;
}

const InsideWindow = createContext(false);

/** Whether the caller is drawn in a window. Pages that it navigates to open below that. */
export const useIsInWindow = () => useContext(InsideWindow);

/** Leads the keyboard back from a window that was opened out of another one, to which the browser would lead back in vain. */
function KeptFocus() {
  useLayoutEffect(() => {
    const leadBack = noteFocus();
    return () => void setTimeout(leadBack);
  }, []);
  return null;
}

/** The see-through window over the whole screen, its bars included, that every modal of the kit draws in. */
export const ModalWindow = observer(function ModalWindow({
  isModalVisible,
  onBack,
  animationType,
  label,
  children,
}: ModalWindowProps) {
  // A page that a link opens meanwhile must not lie below it.
  const isShown = useScreenFocus() && isModalVisible;
  useCover(isShown);
  useSettling(isShown);
  if (!useHasBeenOpen(isShown)) return null;
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={isShown}
      animationType={animationType}
      onRequestClose={onBack}
      accessibilityLabel={label || t('dialogWindow')}
    >
      <KeptFocus />
      {/* Takes the browser's focus when the window opens, in place of its first button or field. Around the content it
          would also take it in place of the last one, to which Shift+Tab leads from the first. */}
      <View tabIndex={-1} style={{ position: 'absolute', outlineStyle: 'solid', outlineWidth: 0 }} />
      <View style={{ flex: 1 }}>
        <InsideWindow value>
          <ReloadScope>
            <PortalHost>{children}</PortalHost>
          </ReloadScope>
        </InsideWindow>
      </View>
    </Modal>
  );
});
