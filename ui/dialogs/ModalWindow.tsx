import { createContext, useContext, useEffect, useLayoutEffect, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Modal, View } from 'react-native';
import { noteFocus } from '@/core/platform/window/coveredFocus';
import { t } from '@/core/translations/LanguageProvider';
import { ReloadScope } from '@/ui/buttons/reloads';
import { useCover } from '@/ui/look/covers';
import { holdSecondPress } from '@/ui/look/heldPresses';
import { isWindowHeld, PortalHost } from '@/ui/look/Portal';
import { OwnLists } from './OwnLists';
import { useScreenFocus } from './useScreenFocus';

interface ModalWindowProps {
  /** The system's back action, or Escape. */
  onClose: () => void;
  animationType: 'slide' | 'fade' | 'none';
  /** What a screen reader calls the window. */
  label?: string;
  children: ReactNode;
}

const InsideWindow = createContext(false);

/** Whether the caller is drawn in a window. Pages that it navigates to open below that. */
export const useIsInWindow = () => useContext(InsideWindow);

/**
 * Gives the focus back when a window that was opened from another one closes: the browser itself would try the closed
 * one.
 */
function KeptFocus() {
  useLayoutEffect(() => {
    const leadBack = noteFocus();
    return () => void setTimeout(leadBack);
  }, []);
  return null;
}

/** The see-through window over the whole screen, its bars included, that every modal of the kit draws in. */
export const ModalWindow = observer(function ModalWindow({
  onClose,
  animationType,
  label,
  children,
}: ModalWindowProps) {
  // A page that a link opens meanwhile must not lie below it.
  const isShown = useScreenFocus();
  useCover(isShown);
  useEffect(() => {
    if (!isShown) return undefined;
    holdSecondPress();
    return holdSecondPress;
  }, [isShown]);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={isShown}
      animationType={animationType}
      onRequestClose={() => isWindowHeld() || onClose()}
      accessibilityLabel={label || t('dialogWindow')}
    >
      <KeptFocus />
      {/*
       * Takes the focus when the window opens, instead of the first button or field. It has no content, as Shift+Tab
       * would otherwise lead from the first control to this view and not to the last control.
       */}
      <View tabIndex={-1} style={{ position: 'absolute', outlineStyle: 'solid', outlineWidth: 0 }} />
      <InsideWindow value>
        <ReloadScope>
          <PortalHost isModal>
            <OwnLists>{children}</OwnLists>
          </PortalHost>
        </ReloadScope>
      </InsideWindow>
    </Modal>
  );
});
