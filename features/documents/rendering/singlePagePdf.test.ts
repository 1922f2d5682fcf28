/*
 * Checks how a document is brought onto one page by printing it again on longer paper. The fake
 * printer writes the page count into the file's name, the mocked reader turns that name into PDF
 * page markers, and the code under test counts them. The heights tried show the course of the
 * search.
 */
import { printInvoicePdfWithGrow } from './singlePagePdf';

/** A file of the test is named by the number of its pages. */
jest.mock('@/core/platform/files/files', () => ({
  // "3 pages, print 5" yields three page markers; zero pages yields none, which is read as an
  // unknown count.
  readAsBase64: async (file: string) => btoa(`/Type /Pages ${'/Type /Page '.repeat(Number(file.split(' ')[0]))}`),
}));

/** Prints documents whose number of pages depends on the height, and says which heights were tried. */
async function print(pagesAt: (height: number, attempt: number) => number, skipTightHeightSearch = true) {
  const heights: number[] = [];
  const result = await printInvoicePdfWithGrow({
    print: async (_html, { height }) => {
      heights.push(height);
      return `${pagesAt(height, heights.length - 1)} pages, print ${heights.length}`;
    },
    generateHtml: () => '<head></head>',
    widthPt: 595,
    initialHeightPt: 842,
    skipTightHeightSearch,
  });
  return { heights, ...result };
}

const isTall = (length: number) => (height: number) => Math.ceil(length / height);
const counts =
  (...pages: number[]) =>
  (_height: number, attempt: number) =>
    pages[attempt];

// Three growths in a row without fewer pages end the search, and the first height is printed
// again.
test.each([
  ['fits at once', isTall(800), [842], 842, 1],
  ['grows until it fits', isTall(1300), [842, 1342], 1342, 1],
  [
    'goes back to the first height when growing does not help',
    counts(3, 3, 3, 3, 3),
    [842, 1342, 1842, 2342, 842],
    842,
    3,
  ],
  [
    'starts counting again when it did help',
    counts(3, 3, 2, 2, 2, 2, 3),
    [842, 1342, 1842, 2342, 2842, 3342, 842],
    842,
    3,
  ],
  ['keeps a file that does not tell its pages', counts(0), [842], 842, null],
] as const)('a document on one page: it %s', async (_name, pagesAt, heights, finalHeightPt, numberOfPages) => {
  // The file returned must come from the last print.
  const file = expect.stringMatching(new RegExp(`print ${heights.length}$`)) as string;
  expect(await print(pagesAt)).toEqual({ heights, finalHeightPt, numberOfPages, file });
});

test('the paper ends at the first height beyond its limit, and fits closely where that is asked for', async () => {
  const { heights, numberOfPages } = await print(isTall(100_000));
  // The 24th height is 12342, and 100000 / 12342 rounds up to 9 pages.
  expect([heights.length, heights.at(-1), numberOfPages]).toEqual([24, 842 + 23 * 500, 9]);
  // Between 842, too short, and 1342, long enough, the range is halved: 1092 fails, while 1217,
  // 1154 and 1123 fit.
  expect(await print(isTall(1100), false)).toMatchObject({
    heights: [842, 1342, 1092, 1217, 1154, 1123, 1155],
    finalHeightPt: 1155,
    numberOfPages: 1,
  });
});

test('a printer that hangs is given up', async () => {
  jest.useFakeTimers();
  const printing = printInvoicePdfWithGrow({
    print: () => new Promise(() => {}),
    generateHtml: () => '',
    widthPt: 595,
    initialHeightPt: 842,
  });
  // The rejection is awaited before the clock moves, or it would go unhandled.
  await Promise.all([
    expect(printing).rejects.toThrow('print_grow_0 timed out after 120s'),
    jest.advanceTimersByTimeAsync(120_000),
  ]);
  jest.useRealTimers();
});
