import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useInsets } from '@/ui/look/useInsets';
import { DialogCard } from './DialogCard';
import { ModalWindow } from './ModalWindow';
import { useKeyboardLift } from './useKeyboardLift';

interface DialogFrameProps {
  /** The system's back action, or Escape. */
  onClose: () => void;
  /** A tap beside the dialog then does the same. */
  closesOutside?: boolean;
  /** What a screen reader calls the dialog. */
  label?: string;
  /** The card's. */
  style?: StyleProp<ViewStyle>;
  /** Stands over the dimmed screen, outside the card. */
  banner?: ReactNode;
  children: ReactNode;
}

/** A dialog's card, in the middle of the room that the keyboard leaves on the dimmed screen. */
export function DialogFrame({ onClose, closesOutside, label, style, banner, children }: DialogFrameProps) {
  const { top, bottom } = useInsets();
  const keyboard = useKeyboardLift(bottom);
  return (
    <ModalWindow animationType="fade" label={label} onClose={onClose}>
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
        <DialogCard style={style}>{children}</DialogCard>
        {banner}
      </View>
    </ModalWindow>
  );
}
