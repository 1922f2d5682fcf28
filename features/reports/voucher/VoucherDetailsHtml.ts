import type { NamedVoucherItem, VoucherDetails } from '@/api/vouchers';
import type { BusinessSettings, Company } from '@/core/stores/types';
import { handleDate, type DocumentLanguage } from '@/features/reports/documents/figures';
import { amountTable, markedCell, page, plainCell, sideColumns } from '@/features/reports/documents/frame';
import { html, type Content, type Markup } from '@/features/reports/documents/html';
import { rialToPersianWords } from '@/ui/amounts/amountInWords';

/** The texts of the document that are in the language of the business. */
export const voucherLabels = [
  'ACCOUNTING_VOUCHER',
  'VOUCHER_NUMBER',
  'ATF_NUMBER',
  'VOUCHER_DATE',
  'ACCOUNT_SLUG_CODE',
  'ACCOUNT_SLUG2_CODE',
  'ACCOUNT_DESCRIPTION',
  'DEBIT',
  'CREDIT',
  'SUM',
  'VOUCHER_DESCRIPTION',
  'VOUCHER_CREATOR',
  'VOUCHER_APPROVER',
  'VOUCHER_FINALIZER',
] as const;

type VoucherTexts = Record<(typeof voucherLabels)[number] | 'VOUCHER_LOCK_STATUS', string>;

/** What a line is about: its own description, and its account on the side on which the amount stands. */
const accountOf = ({ lineDescription, accountSlug_Name, accountSlug2_Name, creditAmount }: NamedVoucherItem): Markup =>
  html`${lineDescription?.trim() && html`<div style="font-size: 12px; color: #757575">${lineDescription}</div>`}
    <div style="text-align: ${(creditAmount ?? 0) > 0 ? 'end' : 'start'}">
      ${accountSlug_Name} &gt; ${accountSlug2_Name}
    </div>`;

/** The codes of cash boxes have seven digits, which stay on one line. */
const codeCell = (code: Content): Markup => html`<span style="font-size: 11px">${code}</span>`;

/** What the total row says: the sum in words, which are Persian in every language, and the currency. */
function totalText(total: number, currencyCode: string, { lang }: DocumentLanguage): Markup {
  const isRial = currencyCode === 'IRR';
  return html`<bdi>${isRial && rialToPersianWords(total)}</bdi> ${isRial && lang === 'fa' ? 'ریال' : currencyCode}`;
}

/** A voucher as a form to be signed. Its lines are in their order, and their names in the language of the document. */
export function VoucherDetailsHtml(
  voucher: VoucherDetails,
  texts: VoucherTexts,
  debitTotal: number,
  creditTotal: number,
  settings: Pick<BusinessSettings, 'currencyCode' | 'currencyDecimalPlaces' | 'currencyformat'>,
  language: DocumentLanguage,
  font: string,
  business: Pick<Company, 'name'>,
  logoUrl: string,
): string {
  const signatures = [texts.VOUCHER_CREATOR, texts.VOUCHER_APPROVER, texts.VOUCHER_FINALIZER];
  return page(
    language,
    font,
    {
      picture: logoUrl && html`<img src="${logoUrl}" alt="" style="width: 50px; height: 50px; object-fit: contain" />`,
      name: business.name,
      title: texts.ACCOUNTING_VOUCHER,
      start: html`<p>${texts.VOUCHER_NUMBER}: ${voucher.manualNumber}</p>`,
      end: html`<p>${texts.ATF_NUMBER}: ${voucher.number}</p>`,
      children: html`<p>${texts.VOUCHER_DATE}: ${handleDate(voucher.createDate, language)}</p>
        ${texts.VOUCHER_LOCK_STATUS && html`<p><bdi>${texts.VOUCHER_LOCK_STATUS}</bdi></p>`}`,
    },
    amountTable({
      columns: [
        { width: 10, title: codeCell(texts.ACCOUNT_SLUG_CODE) },
        { width: 10, title: codeCell(texts.ACCOUNT_SLUG2_CODE) },
        { width: 35, title: texts.ACCOUNT_DESCRIPTION },
      ],
      amounts: sideColumns(texts),
      parts: voucher.voucherItems.map((line) => [
        {
          about: [
            codeCell(line.accountSlug),
            codeCell(line.accountType !== 'ACCOUNT' && line.accountSlug2),
            accountOf(line),
          ],
          amounts: [markedCell(line.debitAmount, settings), markedCell(line.creditAmount, settings)],
        },
      ]),
      total: {
        about: [html`${texts.SUM}: ${totalText(debitTotal, settings.currencyCode, language)}`],
        amounts: [plainCell(debitTotal, settings), plainCell(creditTotal, settings)],
      },
      children: html`<tr>
          <td colspan="5">${texts.VOUCHER_DESCRIPTION}: &nbsp;${voucher.description}</td>
        </tr>
        <tr>
          <td colspan="5" style="padding: 0">
            <div style="display: flex; height: 100px">
              ${signatures.map(
                (text, place) =>
                  html`<div style="flex: 1; padding: 4px; border-inline-start: ${place && 1}px solid #bbb">
                    ${text}:
                  </div>`,
              )}
            </div>
          </td>
        </tr>`,
    }),
  );
}
