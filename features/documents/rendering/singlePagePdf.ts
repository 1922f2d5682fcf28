import { readAsBase64 } from '@/core/platform/files/files';
import type { PageSize } from '@/core/platform/files/paper';

/*
 * Prints a document on one page that is as tall as the document: on taller and taller pages, until it fits. Sizes are in
 * points.
 */

const MAX_HEIGHT = 12_000;
const HEIGHT_STEP = 500;
const MAX_ATTEMPTS = 25;
/** Taller pages that don't lower their number won't end in one: something in the document breaks them. */
const NO_IMPROVEMENT_LIMIT = 3;
const HEIGHT_TOLERANCE = 40;
const SAFETY_MARGIN = 32;
const PRINT_TIMEOUT_MS = 120_000;

interface PrintRequest {
  /** Gives the address of the PDF file. */
  print: (html: string, size: PageSize) => Promise<string>;
  /** Called anew for every print. */
  generateHtml: () => string;
  widthPt: number;
  initialHeightPt: number;
  /** Takes the first page that holds everything, however much room it leaves. */
  skipTightHeightSearch?: boolean;
}

interface Print {
  file: string;
  /** Null when the file doesn't tell. */
  numberOfPages: number | null;
}

/** Undoes what would end a page early or keep it taller than its content. */
export function injectInvoicePdfSinglePageStyles(html: string, width: number, height: number): string {
  const containers = [
    'body > .wrapper, body > .page-container, body > table, tbody, thead, tfoot, tr, td, th',
    '.wrapper, .page-container, .container, .invoice-page-container, .invoice-page',
    '.invoice-embed-root, .invoice-viewport-fit-root, #root',
  ].join(', ');
  const style = `<style data-invoice-single-page="true">
@page { size: ${width}pt ${height}pt; margin: 0; }
html, body { height: auto !important; min-height: 0 !important; margin: 0 !important; }
body { justify-content: flex-start !important; }
${containers} {
  flex: 0 0 auto !important; min-height: 0 !important; height: auto !important; max-height: none !important;
  page-break-after: auto !important; break-after: auto !important;
  page-break-inside: auto !important; break-inside: auto !important;
}
</style>`;
  return html.replace('</head>', () => `${style}</head>`);
}

/** Counts the page objects of a PDF file whose objects aren't compressed. */
export async function getPdfPageCount(file: string): Promise<number | null> {
  try {
    const content = atob((await readAsBase64(file)).replaceAll(/[^A-Za-z0-9+/=]/g, ''));
    return content.match(/\/Type\s*\/Page(?!s)/g)?.length ?? null;
  } catch {
    return null;
  }
}

function withPrintTimeout<Result>(printing: Promise<Result>, label: string): Promise<Result> {
  let timer: ReturnType<typeof setTimeout>;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`${label} timed out after 120s`)), PRINT_TIMEOUT_MS);
  });
  return Promise.race([printing, timeout]).finally(() => clearTimeout(timer));
}

export async function printInvoicePdfWithGrow({
  print,
  generateHtml,
  widthPt,
  initialHeightPt,
  skipTightHeightSearch = false,
}: PrintRequest): Promise<Print & { finalHeightPt: number }> {
  const printAtHeight = async (height: number, phase: string, attempt = 0): Promise<Print> => {
    const html = injectInvoicePdfSinglePageStyles(generateHtml(), widthPt, height);
    const file = await withPrintTimeout(print(html, { width: widthPt, height }), `print_${phase}_${attempt}`);
    return { file, numberOfPages: await getPdfPageCount(file) };
  };

  let height = initialHeightPt;
  let kept = await printAtHeight(height, 'grow');
  let tooShort: number | undefined;
  let withoutImprovement = 0;
  for (let attempt = 1; kept.numberOfPages !== null && kept.numberOfPages > 1; attempt += 1) {
    tooShort = height;
    if (height >= MAX_HEIGHT || attempt === MAX_ATTEMPTS) break;
    height += HEIGHT_STEP;
    const before = kept.numberOfPages;
    kept = await printAtHeight(height, 'grow', attempt);
    const { numberOfPages } = kept;
    if (numberOfPages === null) break;
    withoutImprovement = numberOfPages >= before ? withoutImprovement + 1 : 0;
    if (numberOfPages > 1 && withoutImprovement === NO_IMPROVEMENT_LIMIT) {
      const { file, numberOfPages: count } = await printAtHeight(initialHeightPt, 'no_improvement_fallback');
      return { file, numberOfPages: count ?? numberOfPages, finalHeightPt: initialHeightPt };
    }
  }
  if (skipTightHeightSearch || kept.numberOfPages !== 1 || tooShort === undefined) {
    return { ...kept, finalHeightPt: height };
  }

  for (let round = 0; height - tooShort > HEIGHT_TOLERANCE && round < MAX_ATTEMPTS; round += 1) {
    const middle = Math.floor((tooShort + height) / 2);
    const tried = await printAtHeight(middle, 'binary_search', round);
    if (tried.numberOfPages === null) break;
    if (tried.numberOfPages > 1) tooShort = middle;
    else {
      height = middle;
      kept = tried;
    }
  }
  const roomy = Math.min(height + SAFETY_MARGIN, MAX_HEIGHT);
  if (roomy <= height) return { ...kept, finalHeightPt: height };
  const buffered = await printAtHeight(roomy, 'final_buffer');
  if (buffered.numberOfPages === 1) return { ...buffered, finalHeightPt: roomy };
  const { file } = await printAtHeight(height, 'final_tight');
  return { file, numberOfPages: 1, finalHeightPt: height };
}
