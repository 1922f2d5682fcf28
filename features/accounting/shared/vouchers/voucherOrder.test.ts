import type { CoaNode } from '@/api/chartOfAccounts';
import type { Voucher } from '@/api/vouchers';
import { t } from '@/core/translations/LanguageProvider';
import { getJournalReorderAnchors } from '@/features/accounting/shared/postingPaths';
import { getAccountName, linesAbout, reorderJournalVoucherItems } from './voucherOrder';

const at = (path: string) => {
  const [generalType, subsidiaryType, detailedType, accountSlug] = path.split('/');
  return { generalType, subsidiaryType, detailedType, accountSlug };
};
const node = (slug: string, name: string, below: Partial<CoaNode> = {}): CoaNode => ({
  _id: slug,
  slug,
  name,
  debitCredit: 'DEBIT',
  ...below,
});

test('an account is named by its code and name, and by as much of its path as the chart has', () => {
  const accounts = [node('1102', 'BANK'), node('1103', 'صندوق فروشگاه')];
  const chart = [
    node('1', 'دارایی', {
      subsidiaryTypes: [
        node('1000', 'جاری', { detailedTypes: [node('1100', 'موجودی نقد', { accountSlugs: accounts })] }),
      ],
    }),
  ];
  const nameOf = (path: string, accountSlug2?: string | number) =>
    Object.values(getAccountName({ ...at(path), accountSlug2 }, chart, t));
  expect(nameOf('1/1000/1100/1102', '1004')).toEqual(['1004-بانک', 'دارایی > جاری > موجودی نقد > بانک']);
  expect(nameOf('1/1000/1100/1103')[0]).toBe('1103-صندوق فروشگاه');
  expect(nameOf('1/1000/1200/1102')).toEqual(['', 'دارایی > جاری > ']);
  expect(nameOf('2/1000/1100/1102')).toEqual(['', '']);
  // Without a chart the codes stand alone.
  expect(Object.values(getAccountName(at('1/1000/1100/1102'), [], t))).toEqual(['1102', '1 > 1000 > 1100 > 1102']);
});

test('lines stand by side, returned goods first and VAT last', () => {
  const anchors = getJournalReorderAnchors(null, []);
  const [[returned], [outputVat], [inputVat]] = [anchors.returnMatch, anchors.debitEnd, anchors.creditEnd];
  const other = at('5/9000/9100/9103');
  const lines = [
    { id: 'input VAT', ...inputVat, creditAmount: 9 },
    { id: 'credit', ...other, creditAmount: 5, debitAmount: 0 },
    { id: 'output VAT', ...outputVat, accountSlug2: 7, debitAmount: 1 },
    { id: 'empty', ...other, debitAmount: 0, creditAmount: null },
    { id: 'both', ...other, debitAmount: 2, creditAmount: 2 },
    { id: 'debit', ...other, debitAmount: 3 },
    { id: 'debit on input VAT', ...inputVat, debitAmount: 3 },
    { id: 'returned', ...returned, creditAmount: 4 },
  ];
  expect(reorderJournalVoucherItems(lines, anchors).map(({ id }) => id)).toEqual([
    ...['returned', 'debit', 'debit on input VAT', 'output VAT', 'both', 'credit', 'input VAT'],
  ]);
});

test.each([
  ['REGULAR', '1002', 3],
  ['OPENNING_BALANCE', '1002', 1],
  ['CLOSING_BALANCE', '1002', 1],
  ['OPENNING_BALANCE', undefined, 3],
])('of a voucher of the kind %s, shown for %s, there are %i lines', (voucherKind, accCode, count) => {
  const voucherItems = [1001, 1002, undefined].map((accountSlug2) => ({ ...at('1/1000/1200/1201'), accountSlug2 }));
  expect(linesAbout({ voucherKind, voucherItems } as Voucher, accCode)).toHaveLength(count);
});
