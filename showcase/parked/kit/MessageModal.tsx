/*
 * Shows a message in a dialog over a dimmed screen, with a waiting sign while work is running and
 * a button to confirm once it is done. The caller holds all the state: it sets the loading flag
 * and closes the dialog in the callback.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';

interface MessageModalProps {
  /**
   * Serves both the button and the window's own request to close, so it can also be called while
   * loading, when there is no button.
   */
  onModalClose: () => void;
  modalMessage: string;
  isLoading?: boolean;
  /**
   * Comes after the card's own style and so can override its width, height and padding.
   */
  style?: StyleProp<ViewStyle>;
}

/** A notice, first while something runs and then to be confirmed. */
export const MessageModal = whileOpen(function MessageModal({
  onModalClose,
  modalMessage,
  isLoading,
  style,
}: MessageModalProps) {
  const { t } = useTranslation();
  return (
    <ModalWindow animationType="fade" label={modalMessage} onClose={onModalClose}>
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.2)' }}>
        <DialogCard style={[{ width: '90%', minHeight: 200, padding: 24, justifyContent: 'space-between' }, style]}>
          <AppText style={{ fontSize: 16, textAlign: 'center' }}>{modalMessage}</AppText>
          {isLoading ? (
            <View style={{ height: 100 }}>
              <Loading />
            </View>
          ) : (
            <PrimaryButton title={t('done')} onPress={onModalClose} />
          )}
        </DialogCard>
      </View>
    </ModalWindow>
  );
});
