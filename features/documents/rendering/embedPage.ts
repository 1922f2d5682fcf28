import type { PrintedType } from '@/features/documents/PdfStack';

/** What the page says to the app. It comes as JSON text. */
export type InvoiceEmbedMessage =
  | { action: 'draftReady' }
  | { action: 'invoiceReady'; source?: 'probe' }
  | { action: 'invoiceLoadError' }
  | { action: 'invoiceHTML'; html?: string; orientationIndex?: number }
  | { action: 'invoiceHTMLError'; error?: string }
  | { action: 'invoiceImage'; base64?: string }
  | { action: 'invoiceImageError'; error?: string };

const actions: readonly string[] = [
  'draftReady',
  'invoiceReady',
  'invoiceLoadError',
  'invoiceHTML',
  'invoiceHTMLError',
  'invoiceImage',
  'invoiceImageError',
] satisfies InvoiceEmbedMessage['action'][];

/** Undefined for anything else that the page sends. */
export function readEmbedMessage(text: string): InvoiceEmbedMessage | undefined {
  try {
    const message = JSON.parse(text) as InvoiceEmbedMessage | null;
    return message && actions.includes(message.action) ? message : undefined;
  } catch {
    return undefined;
  }
}

/**
 * The address at which the web app shows a document. With an id it loads the document itself; without one it waits
 * until the app sends it.
 */
export function buildInvoiceWebViewUri(
  webBaseUrl: string,
  embedId: string | null | undefined,
  type: PrintedType,
  { previewThumbnail = false } = {},
): string {
  const id = embedId ? `id=${encodeURIComponent(embedId)}${type === 'ESTIMATE' ? '&est=1' : ''}` : 'draft=1';
  const page = `${webBaseUrl.replace(/\/$/, '')}/invoice-embed.html?embed=1&${id}`;
  return previewThumbnail ? `${page}&preview=thumbnail` : page;
}

/** The last part of an estimate's link, by which the web app finds it. */
export function extractEstimateShareId(link: unknown): string | null {
  if (typeof link !== 'string') return null;
  return link.replace(/\?.*$/s, '').split('/').findLast(Boolean) ?? null;
}

/** Asks a page that may not say it by itself whether it has laid its document out. */
export const buildProbeInvoiceReadyScript = () => `(function () {
  try {
    var page = document.querySelector('.invoice-page');
    if (window.__peloraInvoiceReadySent || !page || page.getBoundingClientRect().height < 20) return;
    if (!window.ReactNativeWebView) return;
    window.__peloraInvoiceReadySent = true;
    window.ReactNativeWebView.postMessage(JSON.stringify({ action: 'invoiceReady', source: 'probe' }));
  } catch (error) {}
})();`;
