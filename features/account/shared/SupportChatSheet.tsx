/*
 * Wraps SupportChatPage in a sliding modal window with its own header. The window and the header's
 * close button both call onModalClose, and the chat's state lives in the page, so it goes when the
 * sheet is unmounted.
 */
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { useInsets } from '@/ui/look/useInsets';
import { HeaderNoTab } from '@/ui/pages/frames/HeaderNoTab';
import { SupportChatPage } from './SupportChatPage';

interface SupportChatSheetProps {
  onModalClose: () => void;
}

/** The chat with the support team. Whoever shows it removes it when it closes, so that it always starts afresh. */
export const SupportChatSheet = whileOpen(function SupportChatSheet({ onModalClose }: SupportChatSheetProps) {
  const { t } = useTranslation();
  const { neutralBody, major } = preferencesStore.NEWCOLORS;
  const { top, bottom } = useInsets();
  // The insets are applied by hand: an empty strip as high as the top inset carries the header's
  // surroundings up to the screen edge, and the bottom padding keeps the chat above the lower
  // inset.
  return (
    <ModalWindow animationType="slide" label={t('CHAT_WITH_SUPPORT')} onClose={onModalClose}>
      <View style={{ height: top, backgroundColor: neutralBody }} />
      <HeaderNoTab
        title={t('CHAT_WITH_SUPPORT')}
        noBack
        hasSecondBtn
        secondBtnIcon="close-circle"
        secondBtnPress={onModalClose}
      />
      <View style={{ flex: 1, paddingBottom: bottom, backgroundColor: major }}>
        <SupportChatPage missing="🚫" />
      </View>
    </ModalWindow>
  );
});
