/*
 * Lays out a bottom sheet with an optional picture, a heading, a text, the main button and room
 * for more below it. It holds no state: the owner shows it through isModalVisible and is asked to
 * hide it through setIsModalVisible. The main button runs onPress and nothing else, so a caller
 * that wants the sheet gone after the press must hide it there, as NoAccessModal and
 * VerifyMobileModal do.
 */
import type { ReactNode } from 'react';
import { View, type DimensionValue } from 'react-native';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { AppText } from '@/ui/text/AppText';

export interface PromptModalProps {
  isModalVisible: boolean;
  /**
   * The sheets here call it only with false, so an owner may pass a function that ignores the
   * value, as HomePrompts does with close.
   */
  setIsModalVisible: (isVisible: boolean) => void;
  /** The user closed the sheet by other means than its main button. */
  onModalClose?: () => void;
}

interface PromptSheetProps extends PromptModalProps {
  modalHeight: DimensionValue;
  picture?: ReactNode;
  title: string;
  text: string;
  buttonTitle: string;
  onPress: () => void;
  /** Stands below the button. */
  children?: ReactNode;
}

/** A sheet that tells the user one thing and offers one step. */
export function PromptSheet({
  isModalVisible,
  setIsModalVisible,
  onModalClose,
  modalHeight,
  picture,
  title,
  text,
  buttonTitle,
  onPress,
  children,
}: PromptSheetProps) {
  return (
    <BottomSheetModal
      isModalVisible={isModalVisible}
      onModalClose={() => {
        // Runs before the sheet is hidden, and not for the main button, so the owner can tell a
        // dismissal from a taken step.
        onModalClose?.();
        setIsModalVisible(false);
      }}
      hasCloseBtn
      modalHeight={modalHeight}
      label={title}
      style={{ padding: 24, paddingTop: 40 }}
    >
      <View style={{ alignItems: 'center', paddingBottom: 24 }}>
        {picture}
        <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '500', textAlign: 'center' }}>
          {title}
        </AppText>
        <AppText style={{ fontSize: 14, lineHeight: 22, textAlign: 'center', marginTop: 12, marginBottom: 24 }}>
          {text}
        </AppText>
        <PrimaryButton title={buttonTitle} onPress={onPress} />
        {children}
      </View>
    </BottomSheetModal>
  );
}
