import type { DocumentLanguage } from './figures';

/** A paper page is as wide as this many points, and a phone shows it whole. */
export const PAGE_WIDTH = 595;
/**
 * Of an amount's digits, as a part of their height. Whichever letters the device has are drawn so wide, and to the last
 * hundredth: where each sign took whole pixels, the last digits of a sum stood on a line of their own.
 */
export const DIGIT_WIDTH = 0.56;
/** What is kept free at the foot of each page. */
const FOOTER_HEIGHT = 70;

/** The Persian font has only one weight, so an outline makes headings bolder. */
const STROKES = `
p, th { -webkit-text-stroke: 0.3px; }
.name, .list th { -webkit-text-stroke: 0.6px; }
.plain p:not(.name) { -webkit-text-stroke: 0; }
`;

/**
 * A browser lays out and draws a table as one, which freezes a phone for seconds where it has thousands of rows. On a screen
 * each body of a long one is a block, of which only those in sight are laid out. It looks like any other table.
 */
const LONG_TABLES = `
.long { display: block; border: 0 solid #bbb; border-bottom-width: 1px; border-inline-start-width: 1px; }
.long .block { display: block; content-visibility: auto; contain-intrinsic-height: auto calc(28px * var(--rows)); }
.long thead, .long tbody:not(.block), .long .block > tr { display: table; width: 100%; table-layout: fixed; border-collapse: separate; border-spacing: 0; }
.long th, .long td { border-width: 1px 0 0; border-inline-end-width: 1px; }
.long .part { border: 0; }
.long .part > td { border-top: 2px solid #999; }
${[1, 2, 3].map((place) => `.long .block td:nth-child(${place}) { width: var(--column${place}); }`).join(' ')}
`;

/** How the documents look on a screen and on paper. A phone shrinks them, so one with two columns has larger letters there. */
export const styles = (font: string, { lang }: DocumentLanguage) => `
@font-face { font-family: "IRANSansXFaNum"; src: url("${font}") format("woff"); font-weight: 100 900; font-style: normal; font-display: swap; }
* { box-sizing: border-box; font-family: ${lang === 'fa' ? '' : 'Roboto, '}"IRANSansXFaNum", sans-serif; font-feature-settings: "ss02"; }
html, body { margin: 0; min-width: ${PAGE_WIDTH}px; background: #fff; color: #333; font-size: 14px; -webkit-print-color-adjust: exact; print-color-adjust: exact; }
p { margin: 0; font-weight: 600; }
table { width: 100%; border-collapse: collapse; }
th, td { padding: 0; text-align: start; font-weight: inherit; vertical-align: middle; }
tr, .whole { break-inside: avoid; }
.sheet > tbody > tr { break-inside: auto; }
.content { padding: 0 12px; }
.head-space { height: 16px; }
.footer-space { height: ${FOOTER_HEIGHT + 20}px; }
footer { position: fixed; bottom: 0; left: 0; right: 0; height: ${FOOTER_HEIGHT}px; border-top: 1px solid #ccc; background: #fff; }
@media screen { footer { display: none; } .footer-space { height: 16px; } }
.head { border: 1px solid #999; border-bottom: 0; padding: 10px; text-align: center; }
.head.closed { border-bottom: 1px solid #999; }
.head .name { font-size: 16px; font-weight: 900; }
.head .line { display: flex; justify-content: space-between; gap: 12px; margin-top: 8px; text-align: start; }
.amounts { table-layout: fixed; border: 1px solid #999; }
.amounts th, .amounts td { padding: 4px; border: 1px solid #bbb; overflow-wrap: anywhere; }
.amounts thead th { background: #eee; font-weight: 600; }
.amounts .amount, .amounts .group { text-align: center; }
.amounts .amount { padding-inline: 1px; }
.amounts .DEBIT { background: #eaf3fb; }
.amounts .CREDIT { background: #ebf7ec; }
.amounts .total { background: #dff2e1; font-weight: 600; }
.amounts .part { border-top: 2px solid #999; }
.negative { color: #c62828; }
.list { table-layout: fixed; }
.amount { font-size: var(--size); font-size-adjust: ch-width ${DIGIT_WIDTH}; text-rendering: geometricPrecision; }
.list th { font-weight: 700; border-bottom: 1px solid #333; }
.list th, .list td { padding: 6px 4px; overflow-wrap: anywhere; }
.list thead tr { border-inline: 1px solid #333; }
.list td { border-bottom: 1px solid #ddd; }
.plain p { font-weight: 400; }
@media screen {${LONG_TABLES}}
@media screen and (max-width: ${PAGE_WIDTH + 1}px) { .narrow, .narrow .amount { font-size: 22px; } .narrow .name { font-size: 25px; } }
${lang === 'fa' ? STROKES : ''}`;
