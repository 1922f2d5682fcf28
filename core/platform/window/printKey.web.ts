import { useEffect, type RefObject } from 'react';
import { useLatestCallback } from '@/core/useLatestCallback';

interface Paper {
  element: RefObject<Element | null>;
  print: () => void;
}

/** The documents on the open pages; the last one lies on top. */
const papers: Paper[] = [];

/** Where the keyboard writes Persian, only the place of the key tells that it is the P. */
const isPrintKey = ({ key, code, ctrlKey, metaKey, altKey, shiftKey }: KeyboardEvent) =>
  (ctrlKey || metaKey) && !altKey && !shiftKey && (/^[a-z]$/i.test(key) ? /p/i.test(key) : code === 'KeyP');

/** Prints the document that is seen, if there is one. Otherwise the browser prints the screen. */
export function answerPrintKey(event: KeyboardEvent): void {
  const seen = isPrintKey(event) && papers.findLast(({ element }) => element.current?.checkVisibility());
  if (!seen) return;
  event.preventDefault();
  seen.print();
}

/** Lets Ctrl+P print a document, as long as its element is seen, in place of the screen around it. */
export function usePrintKey(element: RefObject<Element | null>, onPrint: (() => void) | undefined): void {
  const print = useLatestCallback(() => onPrint?.());
  const isPrinted = onPrint !== undefined;
  useEffect(() => {
    if (!isPrinted) return undefined;
    const paper = { element, print };
    if (!papers.length) window.addEventListener('keydown', answerPrintKey, true);
    papers.push(paper);
    return () => {
      papers.splice(papers.indexOf(paper), 1);
      if (!papers.length) window.removeEventListener('keydown', answerPrintKey, true);
    };
  }, [element, print, isPrinted]);
}

/** Opens the browser's print dialog for a page of its own, in a frame that goes with the dialog. */
export function printAlone(page: Partial<Pick<HTMLIFrameElement, 'src' | 'srcdoc'>>): void {
  const frame = document.createElement('iframe');
  frame.setAttribute('aria-hidden', 'true');
  frame.tabIndex = -1;
  frame.style.cssText = 'position:fixed;left:-99999px;top:0;border:0';
  // No script of a document runs in the app's name. The browser's viewer of PDF files needs one of its own.
  if (page.srcdoc) frame.setAttribute('sandbox', 'allow-same-origin allow-modals');
  frame.addEventListener(
    'load',
    async () => {
      try {
        const { contentWindow, contentDocument } = frame;
        await contentDocument?.fonts.ready;
        contentWindow!.addEventListener('afterprint', () => frame.remove());
        contentWindow!.print();
      } catch {
        // Some browsers keep their viewer of PDF files closed to the app.
        frame.remove();
        window.print();
      }
    },
    { once: true },
  );
  Object.assign(frame, page);
  document.body.append(frame);
}
