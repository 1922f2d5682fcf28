/*
 * Draws a document as a small card by letting the web app's page load inside a panel. The
 * renderer's callbacks move one state between loading, ready and failed, and that state decides
 * what lies on top: a skeleton, a button that opens the full preview, or nothing, so that the
 * retry button can be pressed.
 */
import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet } from 'react-native';
import type { DeliveryNote } from '@/api/deliveryNotes';
import type { Payment } from '@/api/payments';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { PrintedDocument, PrintedType } from '@/features/documents/PdfStack';
import { Panel } from '@/ui/cards/Panel';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { InvoiceWebViewRenderer } from './InvoiceWebViewRenderer';

interface InvoicePreviewThumbnailProps {
  data: PrintedDocument;
  type: PrintedType;
  estimateShareId?: string | null;
  paymentRecords?: Payment[];
  deliveryNotes?: DeliveryNote[];
}

/** A document in small, as its customer sees it. A press shows it whole. */
export const InvoicePreviewThumbnail = observer(function InvoicePreviewThumbnail({
  data,
  type,
  estimateShareId = null,
  paymentRecords = [],
  deliveryNotes = [],
}: InvoicePreviewThumbnailProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  // A failed load calls onReady first and onLoadError after it, so 'failed' is set last and stays.
  // Retrying goes back to 'loading'. The page stays mounted while it loads and is only made
  // transparent, because it could not load otherwise.
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const isReady = state === 'ready';
  // Hands over the same data that the card was drawn from. The button is disabled until the page
  // is ready, so this can't run during loading.
  const open = () =>
    navigation.navigate('PdfStack', {
      screen: 'WebPreview',
      params: { type, data, estimateShareId, paymentRecords, deliveryNotes },
    });
  return (
    <Panel style={{ padding: 0, width: '100%', aspectRatio: 1.64, overflow: 'hidden' }}>
      <InvoiceWebViewRenderer
        invoiceData={data}
        type={type}
        estimateShareId={estimateShareId}
        previewThumbnail
        pointerEvents={state === 'failed' ? 'auto' : 'none'}
        showRetryOnError
        style={{ flex: 1, opacity: state === 'loading' ? 0 : 1 }}
        onReady={() => setState('ready')}
        onLoadError={() => setState('failed')}
        onRetry={() => setState('loading')}
      />
      {state === 'loading' ? <Skeleton width="100%" height="100%" style={StyleSheet.absoluteFill} /> : null}
      {state === 'failed' ? null : (
        // Covers the page, so that the keyboard's focus goes to this button and not to the page's frame.
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('PREVIEW')}
          disabled={!isReady}
          onPress={open}
          style={({ pressed }) => [
            StyleSheet.absoluteFill,
            { backgroundColor: pressed ? 'rgba(0,0,0,0.08)' : undefined },
          ]}
        />
      )}
    </Panel>
  );
});
