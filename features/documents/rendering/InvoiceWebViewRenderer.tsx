import { useEffect, useRef, useState, type Ref } from 'react';
import { toJS } from 'mobx';
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { WebPage, type WebPageHandle } from '@/core/platform/WebPage';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { getSelectedLangProps } from '@/features/business/shared/documentLanguage';
import type { PrintedDocument, PrintedType } from '@/features/documents/PdfStack';
import { useInert } from '@/ui/look/useInert';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { cloneInvoiceDataWithDisplayUnits } from './displayUnits';
import {
  buildInvoiceWebViewUri,
  buildProbeInvoiceReadyScript,
  readEmbedMessage,
  type InvoiceEmbedMessage,
} from './embedPage';
import { InvoicePreviewLoadError } from './InvoicePreviewLoadError';
import { lookVersion } from './templateSettings';
import { useEstimateEmbedId } from './useEstimateEmbedId';
import { useExports } from './useExports';

interface InvoiceWebViewRendererProps {
  invoiceData?: PrintedDocument;
  type?: PrintedType;
  /** The layout of the page, and of the error that replaces it. */
  style?: StyleProp<ViewStyle>;
  pointerEvents?: 'auto' | 'none';
  /** Asks for the layout of a small card. */
  previewThumbnail?: boolean;
  estimateShareId?: string | null;
  /** Called once for each load, also for a failed one. */
  onReady?: () => void;
  onLoadError?: (reason: string) => void;
  onRetry?: () => void;
  /** The page itself could not be loaded, as opposed to its document. */
  onError?: (reason: string) => void;
  showRetryOnError?: boolean;
  /** Gets what the page answers to an export. */
  onMessage?: (message: InvoiceEmbedMessage) => void;
  /** Reaches the page, to ask it for an export. */
  ref?: Ref<WebPageHandle>;
}

/** Some pages don't report that they are ready. They are asked at these times after the load. */
const PROBES_AFTER_MS = [1500, 4000];
const LONGEST_WAIT_MS = 18_000;

/** A document as the web app draws it, in the look that the business gave its documents. */
export const InvoiceWebViewRenderer = observer(function InvoiceWebViewRenderer({
  invoiceData,
  type = 'INVOICE',
  style,
  pointerEvents = 'auto',
  previewThumbnail = false,
  estimateShareId,
  onReady,
  onLoadError,
  onRetry,
  onError,
  showRetryOnError = true,
  onMessage,
  ref,
}: InvoiceWebViewRendererProps) {
  const { t } = useTranslation();
  const { embedId, isResolving } = useEstimateEmbedId(invoiceData?._id, type, estimateShareId);
  const address = isResolving
    ? undefined
    : buildInvoiceWebViewUri(userAccountStore.webBaseUrl, embedId, type, { previewThumbnail });
  const [retries, setRetries] = useState(0);
  // A document that has changed, or got another look, is drawn again.
  const { updatedAt, amountDue, credit, returnFromSaleInvoices } = invoiceData ?? {};
  const load = [retries, lookVersion(), updatedAt, amountDue, credit, returnFromSaleInvoices?.length, address].join(
    ' ',
  );
  const [failedLoad, setFailedLoad] = useState('');
  const hasFailed = failedLoad === load;
  const readyLoad = useRef('');
  const page = useRef<WebPageHandle>(null);
  const { ask, receive: receiveExport } = useExports(page);
  // Out of reach for the keyboard too: the button above it opens the document.
  const inert = useInert(pointerEvents === 'none');

  const becomeReady = useLatestCallback(() => {
    if (readyLoad.current === load) return;
    readyLoad.current = load;
    onReady?.();
  });
  const fail = (reason: string) => {
    setFailedLoad(load);
    becomeReady();
    onLoadError?.(reason);
  };

  const isAwaited = Boolean(onReady && address && !hasFailed);
  useEffect(() => {
    if (!isAwaited) return undefined;
    const timer = setTimeout(becomeReady, LONGEST_WAIT_MS);
    return () => clearTimeout(timer);
  }, [isAwaited, load, becomeReady]);

  if (!address || !invoiceData) return null;
  if (hasFailed) {
    const retry = () => {
      setRetries(retries + 1);
      onRetry?.();
    };
    return <InvoicePreviewLoadError style={style} compact={!showRetryOnError} onRetry={retry} />;
  }

  const receive = (text: string) => {
    const message = readEmbedMessage(text);
    if (message?.action === 'draftReady' && !embedId) {
      const payload = {
        data: cloneInvoiceDataWithDisplayUnits(invoiceData, getSelectedLangProps().lang),
        invoiceSettings: toJS(businessStore.templateSettings),
      };
      page.current?.post(JSON.stringify({ action: 'setInvoiceData', payload }));
    }
    if (message?.action === 'invoiceReady') becomeReady();
    if (message?.action === 'invoiceLoadError') fail(message.action);
    if (!message) return;
    receiveExport(message);
    onMessage?.(message);
  };
  const writePaper = async () => {
    try {
      const { html } = await ask('requestInvoiceHTML');
      const { PDF_FONT_WOFF_DATA_URI } = await import('@/assets/pdfFont');
      const { injectInvoicePdfFonts } = await import('./invoicePdf');
      return injectInvoicePdfFonts(html, PDF_FONT_WOFF_DATA_URI);
    } catch {
      ToastItAlert(t('WEB_ERROR_IN_OPERATION'));
      return undefined;
    }
  };
  const probe = buildProbeInvoiceReadyScript();
  return (
    <View {...inert} style={[{ flex: 1 }, style, { pointerEvents }]}>
      <WebPage
        key={load}
        ref={(handle) => {
          page.current = handle;
          if (typeof ref === 'function') ref(handle);
          else if (ref) ref.current = handle;
        }}
        url={address}
        label={t('PREVIEW')}
        style={{ flex: 1 }}
        script={probe}
        // Scrolls only where the user reads the document, not in a small preview.
        scrollEnabled={pointerEvents === 'auto'}
        onMessage={receive}
        writePaper={writePaper}
        onLoadEnd={(isScripted) => {
          // Without scripts nobody can ask the page, so it counts as ready.
          if (!isScripted) becomeReady();
          else for (const wait of PROBES_AFTER_MS) setTimeout(() => page.current?.inject(probe), wait);
        }}
        onLoadError={(reason) => {
          fail(reason);
          onError?.(reason);
        }}
      />
    </View>
  );
});
