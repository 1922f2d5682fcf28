import { View } from 'react-native';
import { t } from '@/core/translations/LanguageProvider';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { Palette } from '@/ui/look/Palette';
import { useInsets } from '@/ui/look/useInsets';
import { HeaderNoTab } from './HeaderNoTab';
import { InAppWebPage } from './InAppWebPage';

interface WebViewModalProps {
  onModalClose: () => void;
  /** Empty shows the header alone. */
  url: string;
  /** A text key, or a text of its own. */
  title: string;
}

/** A page of the website over the whole screen. */
export const WebViewModal = whileOpen(function WebViewModal({ onModalClose, url, title }: WebViewModalProps) {
  const { top, bottom } = useInsets();
  return (
    <ModalWindow animationType="slide" label={t(title)} onClose={onModalClose}>
      <View style={{ flex: 1, paddingTop: top, paddingBottom: bottom, backgroundColor: Palette.neutralDarkest }}>
        <HeaderNoTab noBack title={t(title)} hasSecondBtn secondBtnIcon="close-circle" secondBtnPress={onModalClose} />
        {url ? <InAppWebPage key={url} url={url} label={t(title)} height="90%" isUncached /> : null}
      </View>
    </ModalWindow>
  );
});
