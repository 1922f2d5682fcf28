/*
 * Wraps `ConfirmModal` with a fixed title and calmer colours for a permission request, and swaps
 * its buttons for a waiting sign while loading.
 */
import { observer } from 'mobx-react-lite';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { ConfirmModal } from './ConfirmModal';

interface PermissionModalProps {
  isModalVisible: boolean;
  /** The cancel button and the system's back action. */
  onModalClose: () => void;
  modalMessage: string;
  handleConfirm?: () => void;
  actionButtonText?: string;
  cancelButtonText?: string;
  isLoading?: boolean;
  confirmBg?: string;
  /**
   * Styles the text of the action button, not the dialog's title; it comes last and so wins over
   * the default colour.
   */
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** Says why the app is about to ask for something, and asks. */
export const PermissionModal = observer(function PermissionModal({
  modalMessage,
  actionButtonText,
  cancelButtonText,
  isLoading,
  confirmBg,
  titleStyle,
  ...props
}: PermissionModalProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  // Without their texts, `ConfirmModal` draws neither button. `isLoading` is not handed on to it,
  // so the system's back action still calls `onModalClose` during loading.
  const buttons = isLoading ? {} : { actionButtonText, cancelButtonText };
  return (
    <ConfirmModal
      {...props}
      {...buttons}
      alertTitle={t('REQUEST_PERMISSION')}
      confirmBg={confirmBg ?? NEWCOLORS.minor}
      titleStyle={[{ color: NEWCOLORS.major }, titleStyle]}
    >
      <AppText>{modalMessage}</AppText>
      {isLoading ? <Loading small style={{ flex: undefined, marginTop: 24 }} /> : null}
    </ConfirmModal>
  );
});
