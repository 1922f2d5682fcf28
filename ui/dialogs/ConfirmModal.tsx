import type { ReactNode } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { AppText } from '@/ui/text/AppText';
import { DialogFrame } from './DialogFrame';
import { whileOpen } from './whileOpen';

interface ConfirmModalProps {
  onModalClose: () => void;
  alertTitle?: string;
  /** Shown when there are no children. */
  modalMessage?: string;
  children?: ReactNode;
  cancelButtonText?: string;
  actionButtonText?: string;
  handleConfirm?: () => void;
  /** The action of the other button, where "no" is an answer too. Without it, that button only closes the dialog. */
  handleDecline?: () => void;
  /** The action's colour; red without one, as most actions destroy something. */
  confirmBg?: string;
  titleStyle?: StyleProp<TextStyle>;
  isLoading?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A question or a notice in the middle of the screen. */
export const ConfirmModal = whileOpen(function ConfirmModal({
  onModalClose,
  alertTitle,
  modalMessage,
  children,
  cancelButtonText,
  actionButtonText,
  handleConfirm,
  handleDecline,
  confirmBg,
  titleStyle,
  isLoading,
  style,
}: ConfirmModalProps) {
  const { NEWCOLORS } = preferencesStore;
  // Closing would not stop what runs, and would hide what comes of it.
  const close = isLoading ? () => undefined : onModalClose;
  return (
    <DialogFrame
      label={alertTitle || modalMessage}
      onClose={close}
      style={[
        {
          padding: 16,
          borderBottomStartRadius: 0,
          borderBottomEndRadius: 0,
          boxShadow: '0 4px 24px rgba(0, 0, 0, 0.3)',
        },
        style,
      ]}
    >
      {alertTitle ? (
        <>
          <AppText accessibilityRole="header" style={{ fontSize: 14, fontWeight: '500' }}>
            {alertTitle}
          </AppText>
          <View style={{ height: 1, marginVertical: 16, backgroundColor: NEWCOLORS.border }} />
        </>
      ) : null}
      {children || <AppText style={{ fontSize: 12 }}>{modalMessage}</AppText>}
      <ButtonRow style={{ marginTop: 24 }}>
        {cancelButtonText ? (
          <SecondaryButton title={cancelButtonText} onPress={handleDecline ?? close} deactive={isLoading} />
        ) : null}
        {actionButtonText ? (
          <PrimaryButton
            title={actionButtonText}
            isLoading={isLoading}
            onPress={handleConfirm}
            style={{ backgroundColor: confirmBg ?? NEWCOLORS.errorRed }}
            titleStyle={[{ color: 'white' }, titleStyle]}
          />
        ) : null}
      </ButtonRow>
    </DialogFrame>
  );
});
