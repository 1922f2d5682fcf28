import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { PrintedDocument, PrintedType } from '@/features/documents/PdfStack';
import { InvoiceWebViewRenderer } from '@/features/documents/rendering/InvoiceWebViewRenderer';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { Loading } from '@/ui/waiting/Loading';

interface InvoicePreviewModalProps {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
  onModalClose?: () => void;
  /** Nearly as high as the window. */
  isZoomed?: boolean;
  data?: PrintedDocument;
  type?: PrintedType;
}

/** A document over the screen that it belongs to. */
export const InvoicePreviewModal = observer(function InvoicePreviewModal({
  isModalVisible,
  setIsModalVisible,
  onModalClose,
  isZoomed = false,
  data,
  type = 'INVOICE',
}: InvoicePreviewModalProps) {
  const { t } = useTranslation();
  const [isReady, setIsReady] = useState(false);
  return (
    <BottomSheetModal
      hasCloseBtn
      fixedHeight
      hasOwnScroll
      animationType="slide"
      modalHeight={isZoomed ? '95%' : '85%'}
      label={t('PREVIEW')}
      isModalVisible={isModalVisible}
      onModalClose={() => {
        onModalClose?.();
        setIsModalVisible(false);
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
