import { A4, type PageSize } from './paper';

let frame: HTMLIFrameElement | undefined;

/**
 * A browser doesn't give a page the PDF file: its own dialog prints the document or saves it. The document's scripts
 * don't run.
 */
export async function printPdf(html: string, { width, height }: PageSize = A4): Promise<string | undefined> {
  // The last one stays until now, as a phone draws it again when another paper is chosen.
  frame?.remove();
  const next = document.createElement('iframe');
  frame = next;
  next.setAttribute('sandbox', 'allow-same-origin allow-modals');
  next.setAttribute('aria-hidden', 'true');
  next.tabIndex = -1;
  next.style.cssText = `position:fixed;left:-9999px;border:0;width:${width}pt;height:${height}pt`;
  next.srcdoc = html;
  await new Promise((resolve) => {
    next.addEventListener('load', resolve, { once: true });
    document.body.append(next);
  });
  const page = next.contentDocument!;
  const size = page.createElement('style');
  size.textContent = `@page { size: ${width}pt ${height}pt; margin: 0 }`;
  // First, so that the document's own rules win.
  page.head.prepend(size);
  await page.fonts.ready;
  next.contentWindow!.focus();
  next.contentWindow!.print();
  return undefined;
}
