/*
 * Shares a document from a bottom sheet that also shows it in small. The preview is more than a
 * picture: the PDF and the image are made from what its page answers, so both wait until it is
 * ready. The link needs only the document's id. All three ways run through one busy state, which
 * replaces the buttons while it lasts, and check whether the user is still here before they go on
 * to show something.
 */
import { useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, View } from 'react-native';
import type { DeliveryNote } from '@/api/deliveryNotes';
import { generateEstimateWebLink } from '@/api/estimates';
import type { Payment } from '@/api/payments';
import { writeBase64File } from '@/core/platform/files/files';
import { shareFile } from '@/core/platform/files/shareFile';
import type { WebPageHandle } from '@/core/platform/WebPage';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { t, useTranslation } from '@/core/translations/LanguageProvider';
import type { PrintedDocument, PrintedType } from '@/features/documents/PdfStack';
import { offerRating } from '@/features/support/shared/offerRating';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { shareMessage } from '@/ui/files/shareMessage';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { sanitizeDownloadFileName } from '@/ui/pictures/fileNames';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { InvoiceWebViewRenderer } from './InvoiceWebViewRenderer';
import { useTemplateSettings } from './templateSettings';
import { useExports } from './useExports';

interface InvoiceShareModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  /** Called when the sheet gives way to the full preview. */
  onModalClose?: () => void;
  navigation: AppNavigation;
  type: PrintedType;
  data: PrintedDocument;
  estimateShareId?: string | null;
  paymentRecords?: Payment[];
  deliveryNotes?: DeliveryNote[];
  isFirstInvoice?: boolean;
}

/** Gives a document to somebody: as a link to its page on the web, as a PDF, or as a picture. */
export const InvoiceShareModal = whileOpen(function InvoiceShareModal({
  setIsModalVisible,
  ...sheet
}: InvoiceShareModalProps) {
  const { t: translate } = useTranslation();
  const close = () => setIsModalVisible(false);
  return (
    <BottomSheetModal
      hasCloseBtn
      onModalClose={close}
      label={translate('SHARE')}
      style={{ padding: 16, paddingTop: 20 }}
    >
      <ShareSheet {...sheet} close={close} />
    </BottomSheetModal>
  );
});

/**
 * The sheet's content can close the sheet but gets no setter to open it.
 */
type ShareSheetProps = Omit<InvoiceShareModalProps, 'setIsModalVisible'> & { close: () => void };

const ShareSheet = observer(function ShareSheet({
  close,
  onModalClose,
  navigation,
  type,
  data,
  estimateShareId = null,
  paymentRecords = [],
  deliveryNotes = [],
  isFirstInvoice,
}: ShareSheetProps) {
  const { border } = preferencesStore.NEWCOLORS;
  const page = useRef<WebPageHandle>(null);
  // A failed load reports ready first and failed after it, so 'failed' is what remains and the
  // exports stay disabled.
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const { isBusy, run } = useBusy({ isLeavable: true });
  // `ask` sends a request to the page through the ref, and the page's messages come back to
  // `receive` through the renderer's onMessage. Both must belong to the same page.
  const { ask, receive } = useExports(page);
  const { isLoading } = useTemplateSettings();

  /**
   * After sharing the first invoice, the user is asked to rate the app. That page would lie below this sheet, so it
   * closes.
   */
  const finishFirstInvoiceRateUs = (isHere: () => boolean) => {
    // The order matters: offerRating runs only for a first invoice and while the user is still
    // here, and the sheet closes only if it returns true.
    if (isFirstInvoice && isHere() && offerRating(navigation)) close();
  };

  // A document without a number is shared as invoice.pdf or invoice.png; number 1042 gives
  // 1042.pdf.
  const name = data.invoiceNumber || 'invoice';
  // The common course of both exports: `write` makes the file and returns its address, then the
  // file is shared under a cleaned name. An error in any of these steps ends in one toast, and
  // none is shown once the user has left.
  const exportFile = (write: () => Promise<string>, extension: string) =>
    run(async (isHere) => {
      try {
        const file = await write();
        // The user has left, so nothing is shared.
        if (!isHere()) return;
        await shareFile(file, sanitizeDownloadFileName(`${name}.${extension}`));
        finishFirstInvoiceRateUs(isHere);
      } catch (error) {
        // The error's message serves as a translation key. An empty message, or something thrown
        // that is no Error, falls back to the general text.
        if (isHere()) ToastItAlert(t((error instanceof Error && error.message) || 'WEB_ERROR_IN_OPERATION'));
      }
    });
  const sharePdf = () =>
    exportFile(async () => {
      const answer = await ask('requestInvoiceHTML');
      // Loaded only when a PDF is asked for.
      const { printInvoice, resolveInvoicePdfOrientationIndex } = await import('./invoicePdf');
      // What the page reports goes before the chosen setting: a reported 0 prints upright even if
      // wide pages are chosen. Official templates are wide in any case.
      const orientation = resolveInvoicePdfOrientationIndex(answer.orientationIndex, businessStore.templateSettings);
      return printInvoice(answer.html, orientation);
    }, 'pdf');
  const shareImage = () =>
    exportFile(async () => {
      const { base64 } = await ask('requestInvoiceImage');
      // The page answers with the picture as base64 text, which must become a file before it can
      // be shared.
      return writeBase64File(base64, sanitizeDownloadFileName(`${name}.png`), 'image/png');
    }, 'png');
  const shareLink = () =>
    run(async (isHere) => {
      if (!data._id) return;
      // An invoice's address follows from its id, so nothing has to be requested. Other types need
      // a link that the server makes first.
      if (type === 'INVOICE') {
        // The rating is offered only if shareMessage reports success.
        if (await shareMessage(`${preferencesStore.invoiceLink}/${data._id}`)) finishFirstInvoiceRateUs(isHere);
        return;
      }
      const reply = await generateEstimateWebLink(businessStore.selectedBusinessId, data._id);
      if (!isHere()) return;
      // A reply without a link counts as a failure even if it says success.
      if (reply?.success && reply.link) await shareMessage(preferencesStore.estimateLink + reply.link);
      else ToastItAlert(t(reply?.message || 'problem'));
    });
  // The sheet is closed before the navigation, so that it doesn't stay above the preview.
  const openPreview = () => {
    onModalClose?.();
    close();
    navigation.navigate('PdfStack', {
      screen: 'WebPreview',
      params: { type, data, paymentRecords, deliveryNotes, isFirstInvoice },
    });
  };

  // The settings must have loaded too, because the PDF's orientation is taken from them when the
  // page doesn't report one.
  const canExport = state === 'ready' && !isLoading;
  return (
    <View style={{ gap: 12, paddingBottom: 16 }}>
      <AppText style={{ marginBottom: 8, marginEnd: 48, fontSize: 16, fontWeight: '700' }}>{t('SHARE')}</AppText>
      <View style={{ height: 220, overflow: 'hidden', borderWidth: 1, borderRadius: 16, borderColor: border }}>
        <InvoiceWebViewRenderer
          ref={page}
          invoiceData={data}
          type={type}
          estimateShareId={estimateShareId}
          pointerEvents={state === 'failed' ? 'auto' : 'none'}
          onReady={() => setState('ready')}
          onLoadError={() => setState('failed')}
          onRetry={() => setState('loading')}
          onMessage={receive}
        />
        {state === 'loading' ? <Loading style={StyleSheet.absoluteFill} /> : null}
        {state === 'failed' ? null : (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={t('PREVIEW')}
            onPress={openPreview}
            style={StyleSheet.absoluteFill}
          />
        )}
      </View>
      {isBusy ? (
        <Loading height={168} />
      ) : (
        <>
          <IconTitleButton
            icon="link-export"
            title={t('SHARE_LINK')}
            disabled={!data._id}
            onPress={() => void shareLink()}
          />
          <IconTitleButton
            icon="pdf-export"
            title={t('sharePdf')}
            disabled={!canExport}
            onPress={() => void sharePdf()}
          />
          <IconTitleButton
            icon="image-export"
            title={t('SHARE_IMAGE')}
            disabled={!canExport}
            onPress={() => void shareImage()}
          />
        </>
      )}
    </View>
  );
});
