/*
 * Shows a document in a high sheet and keeps it hidden until it has been drawn.
 * `InvoiceWebViewRenderer` is mounted from the start and reports through `onReady`; until then
 * `isReady` is false and a loading layer covers it. Closing tells the owner and resets that state.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { PrintedDocument, PrintedType } from '@/features/documents/PdfStack';
import { InvoiceWebViewRenderer } from '@/features/documents/rendering/InvoiceWebViewRenderer';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { Loading } from '@/ui/waiting/Loading';

interface InvoicePreviewModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  /**
   * Called in addition to `setIsModalVisible(false)`, not instead of it.
   */
  onModalClose?: () => void;
  /** Nearly as high as the window. */
  isZoomed?: boolean;
  data?: PrintedDocument;
  type?: PrintedType;
}

/** A document over the screen that it belongs to. */
export const InvoicePreviewModal = whileOpen(function InvoicePreviewModal({
  setIsModalVisible,
  onModalClose,
  isZoomed = false,
  data,
  type = 'INVOICE',
}: InvoicePreviewModalProps) {
  const { t } = useTranslation();
  const [isReady, setIsReady] = useState(false);
  // The renderer is made transparent rather than left out, because it has to be mounted to load
  // the document and call `onReady`. The loading layer fills the sheet in the background colour.
  return (
    <BottomSheetModal
      hasCloseBtn
      fixedHeight
      hasOwnScroll
      animationType="slide"
      modalHeight={isZoomed ? '95%' : '85%'}
      label={t('PREVIEW')}
      onModalClose={() => {
        onModalClose?.();
        setIsModalVisible(false);
        // Brings the cover back, so that a later document does not start out visible if this
        // component stays mounted between openings.
        setIsReady(false);
      }}
      style={{ padding: 0, paddingTop: 56 }}
    >
      <InvoiceWebViewRenderer
        invoiceData={data}
        type={type}
        style={{ flex: 1, opacity: isReady ? 1 : 0 }}
        onReady={() => setIsReady(true)}
      />
      {isReady ? null : (
        <Loading style={[StyleSheet.absoluteFill, { backgroundColor: preferencesStore.NEWCOLORS.major }]} />
      )}
    </BottomSheetModal>
  );
});
