import { A4 } from '@/core/platform/files/paper';
import { printPdf } from '@/core/platform/files/printPdf';
import type { TemplateSettings } from '@/core/stores/types';
import { printInvoicePdfWithGrow } from './singlePagePdf';
import { isOfficial } from './templateNames';

type Choice = Pick<TemplateSettings, 'selectedTemplate' | 'selectedOrientationIndex'>;

/** 0 for upright pages, 1 for wide ones. `reported` is what the page says of itself. */
export function resolveInvoicePdfOrientationIndex(
  reported: unknown,
  { selectedTemplate, selectedOrientationIndex }: Choice,
): 0 | 1 {
  if (isOfficial(selectedTemplate.template)) return 1;
  if (reported === 0 || reported === 1) return reported;
  return selectedOrientationIndex === 1 ? 1 : 0;
}

/** A printed page can load no font, so it takes this one along under the names that its styles ask for. */
export function injectInvoicePdfFonts(html: string, font: string): string {
  const faces = ['IranSans', 'PublicSans'].map(
    (family) => `@font-face { font-family: "${family}"; src: url("${font}") format("woff"); font-display: swap; }`,
  );
  const style = `<style data-invoice-pdf-fonts="true">${faces.join('\n')}</style>`;
  return html.includes('</head>') ? html.replace('</head>', () => `${style}</head>`) : style + html;
}

/** Prints the HTML of a document on one page, and gives the file's address. */
export async function printInvoice(html: string, orientationIndex: 0 | 1): Promise<string> {
  const { PDF_FONT_WOFF_DATA_URI } = await import('@/assets/pdfFont');
  const page = injectInvoicePdfFonts(html, PDF_FONT_WOFF_DATA_URI);
  const { file } = await printInvoicePdfWithGrow({
    print: printPdf,
    generateHtml: () => page,
    widthPt: orientationIndex ? A4.height : A4.width,
    initialHeightPt: orientationIndex ? A4.width : A4.height,
    skipTightHeightSearch: true,
  });
  if (!file) throw new Error('PDF file was not created');
  return file;
}
