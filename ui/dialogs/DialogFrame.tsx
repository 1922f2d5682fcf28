import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useInsets } from '@/ui/look/useInsets';
import { ModalWindow } from './ModalWindow';
import { useHasBeenOpen } from './useHasBeenOpen';
import { useKeyboardLift } from './useKeyboardLift';

interface DialogFrameProps {
  isVisible: boolean;
  /** The system's back action, or Escape. */
  onClose: () => void;
  /** A tap beside the dialog then does the same. */
  closesOutside?: boolean;
  /** What a screen reader calls the dialog. */
  label?: string;
  children: ReactNode;
}

/** The dimmed window that centres a dialog in the room that the keyboard leaves. */
export function DialogFrame(props: DialogFrameProps) {
  return useHasBeenOpen(props.isVisible) ? <Frame {...props} /> : null;
}

function Frame({ isVisible, onClose, closesOutside, label, children }: DialogFrameProps) {
  const { top, bottom } = useInsets();
  const keyboard = useKeyboardLift(isVisible, bottom);
  return (
    <ModalWindow isVisible={isVisible} animationType="fade" label={label} onClose={onClose}>
      <View
        style={{
          flex: 1,
          justifyContent: 'center',
          paddingHorizontal: 16,
          paddingTop: 16 + top,
          paddingBottom: 16 + bottom + keyboard.height,
          backgroundColor: 'rgba(0, 0, 0, 0.2)',
        }}
      >
        {closesOutside ? (
          <Pressable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onClose} />
        ) : null}
        {children}
      </View>
    </ModalWindow>
  );
}
