import type { Voucher, VoucherItem, VoucherLineTag } from '@/api/vouchers';
import { tagDefinitions } from '@/local-backend/analyticalTags';
import { defaultYearOf, mainCashBoxCode, toPath } from '@/local-backend/books/charts';
import { bankAccounts, pettyCashAccounts } from '@/local-backend/books/registers';
import { postVoucher, roleLine, unpostVoucher, vouchers } from '@/local-backend/books/vouchers';
import { rowsOf } from '@/local-backend/server/businesses';
import { storeText } from '@/local-backend/server/files';
import { pdfOf } from '@/local-backend/server/pdf';
import { newId } from '@/local-backend/server/records';
import { withinEdgeDay } from '@/ui/dates/dates';
import { addPicture, noon, type Sample, type Shop } from './shop';

const addPdf = (line: string) => storeText('contract.pdf', 'application/pdf', pdfOf(line))._id;

/** Gives the tags of the values. One that ends with "-" is switched off. */
function addTag({ business }: Shop, name: string, ...values: string[]): VoucherLineTag[] {
  const { _id: tagDefinitionId, tagValues } = tagDefinitions.put({
    _id: newId(),
    companyId: business._id,
    name,
    tagValues: values.map((value) => ({
      _id: newId(),
      name: value.replace('-', ''),
      isActive: !value.endsWith('-'),
    })),
  });
  return tagValues.map(({ _id: tagValueId }) => ({ tagDefinitionId, tagValueId }));
}

/** Vouchers that the accountant has written by hand, one for each state that lists show. */
function addVouchers({ business, authors }: Shop, [centre, north]: VoucherLineTag[], catering: VoucherLineTag) {
  const { _id: yearId, fromDate } = defaultYearOf(business);
  const [{ accCode: bank }] = rowsOf(business, bankAccounts);
  const [{ accCode: pettyCash }] = rowsOf(business, pettyCashAccounts);
  const enter = (daysAgo: number, facts: Partial<Voucher>, ...voucherItems: VoucherItem[]) =>
    postVoucher(business, {
      companyFinancialYearId: yearId,
      createDate: Math.max(noon(-daysAgo), withinEdgeDay(fromDate!)),
      ...facts,
      voucherItems,
    });
  const paidByBank = (amount: number) => roleLine(business._id, yearId, 'PAYMENT_BANK', 'CREDIT', amount, bank);
  const intoCash = (amount: number) =>
    roleLine(business._id, yearId, 'PAYMENT_CASH_MAIN', 'DEBIT', amount, mainCashBoxCode);
  const spent = (account: string, debitAmount: number, ...analyticalTags: VoucherLineTag[]): VoucherItem => ({
    ...toPath(`5/9000/9100/${account}`),
    debitAmount,
    analyticalTags,
  });

  const first = enter(
    400,
    { description: 'شارژ تنخواه در آغاز سال' },
    roleLine(business._id, yearId, 'PAYMENT_PETTY_CASH', 'DEBIT', 30_000_000, pettyCash),
    paidByBank(30_000_000),
  );
  vouchers.put(first, { locked: true });
  enter(
    45,
    { description: 'اجاره دو شعبه', manualNumber: 120 },
    { ...spent('9103', 60_000_000, centre), lineDescription: 'شعبه مرکزی، آبان' },
    { ...spent('9103', 45_000_000, north), lineDescription: 'شعبه ونک، آبان' },
    paidByBank(105_000_000),
  );
  // What was put into the cash box and taken out again, in one line.
  enter(
    30,
    { description: 'تنظیم صندوق', manualNumber: 115 },
    { ...intoCash(8_000_000), creditAmount: 3_000_000 },
    paidByBank(5_000_000),
  );
  enter(
    9,
    {
      description: 'هزینه پذیرایی نمایشگاه',
      reviewRequired: true,
      attachments: [
        ...['slide-items.jpg', 'slide-club.jpg', 'slide-training.jpg'].map(addPicture),
        addPdf('Catering, 18,500,000 rials'),
      ],
    },
    spent('9101', 18_500_000, north, catering),
    paidByBank(18_500_000),
  );
  const mistaken = enter(6, { description: 'ثبت تکراری اجاره' }, spent('9103', 60_000_000), paidByBank(60_000_000));
  unpostVoucher(business._id, mistaken._id, authors[1]);
  enter(
    3,
    {
      description: 'کارمزد بانک',
      references: [{ module: 'NEOBANK_TRANSACTION', referenceId: 'statement-of-a-fee' }],
    },
    spent('9102', 120_000),
    paidByBank(120_000),
  );
}

export const journalSample: Sample = {
  coffeeShop(shop) {
    const branches = addTag(shop, 'شعبه', 'مرکزی', 'ونک', 'تجریش-');
    const [catering] = addTag(shop, 'پروژه', 'پذیرایی بیرون', 'فروش آنلاین');
    addVouchers(shop, branches, catering);
  },
  exportShop: (shop) => void addTag(shop, 'Fair', 'Hamburg', 'Vienna', 'Oslo-'),
};
