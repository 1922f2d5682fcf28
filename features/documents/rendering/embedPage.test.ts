/*
 * Checks the pure functions around the embedded page: the address it is opened at, the reading of
 * its messages, and the orientation and fonts of its printed HTML.
 */
import { defaultTemplateSettings } from '@/core/stores/businessDefaults';
import { buildInvoiceWebViewUri, extractEstimateShareId, readEmbedMessage } from './embedPage';
import { injectInvoicePdfFonts, resolveInvoicePdfOrientationIndex } from './invoicePdf';

// The id is encoded, so its slash can't split the query. Without an id the page is a draft, and
// est=1 is left out even for an estimate.
test.each([
  ['a b/c', 'INVOICE', false, 'embed=1&id=a%20b%2Fc'],
  ['AbC9', 'ESTIMATE', true, 'embed=1&id=AbC9&est=1&preview=thumbnail'],
  [null, 'ESTIMATE', true, 'embed=1&draft=1&preview=thumbnail'],
] as const)('the page of %s (%s)', (id, type, previewThumbnail, query) => {
  const address = buildInvoiceWebViewUri('https://web.example/', id, type, { previewThumbnail });
  expect(address).toBe(`https://web.example/invoice-embed.html?${query}`);
});

test('a share id is the last part of a link', () => {
  expect(['/e/AbC9?from=app', 'AbC9/', '///', '', undefined].map(extractEstimateShareId)).toEqual([
    'AbC9',
    'AbC9',
    null,
    null,
    null,
  ]);
});

test('what is no message of the page is ignored', () => {
  // The last two are valid JSON without an action, and text that doesn't parse.
  const texts = ['{"action":"invoiceReady"}', '{"action":"constructor"}', 'null', 'hello'];
  expect(texts.map(readEmbedMessage)).toEqual([{ action: 'invoiceReady' }, undefined, undefined, undefined]);
});

// A reported 2 is no orientation, and a chosen 2 isn't 1, so the result is 0.
test.each([
  ['official', 0, 0, 1],
  ['InvoiceOfficialHtml', undefined, 0, 1],
  ['InvoiceBlueHtml', 0, 1, 0],
  ['InvoiceBlueHtml', undefined, 1, 1],
  ['InvoiceBlueHtml', 2, 2, 0],
])('%s, which says %s while %s is chosen, is printed as %s', (template, reported, chosen, orientation) => {
  const settings = { selectedTemplate: { template, title: '' }, selectedOrientationIndex: chosen };
  const all = { ...defaultTemplateSettings(), ...settings };
  expect(resolveInvoicePdfOrientationIndex(reported, all)).toBe(orientation);
});

test('a page is printed with its font, wherever it can take it', () => {
  // `$&` would be expanded by a plain string replacement; here it must survive in both font and
  // text.
  expect(injectInvoicePdfFonts('<head></head><p>$&</p>', 'data:$&')).toMatch(
    /^<head><style.*data:\$&.*<\/style><\/head><p>\$&/s,
  );
  expect(injectInvoicePdfFonts('<p></p>', 'data:')).toMatch(/<\/style><p><\/p>$/);
});
