import { useRef, type RefObject } from 'react';
import type { WebPageHandle } from '@/core/platform/WebPage';
import type { InvoiceEmbedMessage } from './embedPage';

interface Answers {
  requestInvoiceHTML: { html: string; orientationIndex?: number };
  requestInvoiceImage: { base64: string };
}

const LONGEST_EXPORT_MS = 60_000;

/** Asks the page of a document for what can be shared, one thing at a time. */
export function useExports(page: RefObject<WebPageHandle | null>) {
  const listener = useRef<(message: InvoiceEmbedMessage) => void>(undefined);
  const ask = <Request extends keyof Answers>(request: Request) =>
    new Promise<Answers[Request]>((resolve, reject) => {
      const end = () => {
        clearTimeout(timer);
        listener.current = undefined;
      };
      const fail = (reason?: string) => {
        end();
        reject(new Error(reason));
      };
      const timer = setTimeout(fail, LONGEST_EXPORT_MS);
      const isHtml = request === 'requestInvoiceHTML';
      listener.current = (message) => {
        if (message.action === (isHtml ? 'invoiceHTMLError' : 'invoiceImageError')) fail(message.error);
        const isAnswer = isHtml
          ? message.action === 'invoiceHTML' && message.html
          : message.action === 'invoiceImage' && message.base64;
        if (!isAnswer) return;
        end();
        resolve(message as unknown as Answers[Request]);
      };
      // The picture is requested by a function call, the HTML by a message. Where no script can run in the page, both
      // are requested by message.
      const isCalled = !isHtml && page.current?.inject(`if (window.${request}) window.${request}();`);
      if (!isCalled) page.current?.post(JSON.stringify({ action: request }));
    });
  return { ask, receive: (message: InvoiceEmbedMessage) => listener.current?.(message) };
}
