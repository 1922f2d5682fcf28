/*
 * Shows the web page at the given URL in a bottom sheet of fixed height, and asks the parent to
 * hide it by passing false to setIsModalVisible.
 */
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { InAppWebPage } from '@/ui/pages/frames/InAppWebPage';

interface HelpWebPageSheetProps {
  /**
   * Takes a boolean so that a parent can pass its state setter directly; the sheet itself only
   * sends false.
   */
  setIsModalVisible: (isVisible: boolean) => void;
  url: string;
}

/** A page of the help site over the screen that it explains. */
export const HelpWebPageSheet = whileOpen(function HelpWebPageSheet({ setIsModalVisible, url }: HelpWebPageSheetProps) {
  const { t } = useTranslation();
  return (
    <BottomSheetModal
      onModalClose={() => setIsModalVisible(false)}
      hasCloseBtn
      modalHeight="80%"
      fixedHeight
      hasOwnScroll
      label={t('ITEMS_HELP')}
      style={{ padding: 0, paddingTop: 56 }}
    >
      <InAppWebPage url={url} label={t('ITEMS_HELP')} />
    </BottomSheetModal>
  );
});
