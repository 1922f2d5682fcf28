import type { BillKind } from '@/core/stores/types';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { amountText, RIAL } from '@/ui/amounts/businessCurrency';
import { formatDate } from '@/ui/dates/dates';
import { leftToRightText } from '@/ui/look/leftToRight';
import type { BillInquiryResult } from './billInquiry';
import { getMobileOperatorApiSlug } from './mobileOperators';

interface Row {
  label: TextKey;
  field: keyof BillInquiryResult;
  is?: 'money' | 'date' | 'state';
}

interface KindOfBill {
  picture: number;
  /** Begins the name under which a bill is saved, when the user gives none. */
  label: TextKey;
  /** What the user knows the bill by. */
  number: 'billId' | 'mobileNumber' | 'fixedLineNumber';
  /** How the inquiry service is asked; the bank itself is asked for the others. */
  inquiry?: { slug: (number: string) => string; field: string };
  /** What is told of it. Phone bills have terms instead. */
  rows: Row[];
}

const moneyRow = (label: TextKey, field: keyof BillInquiryResult): Row => ({ label, field, is: 'money' });
const dateRow = (label: TextKey, field: keyof BillInquiryResult): Row => ({ label, field, is: 'date' });
const textRow = (label: TextKey, field: keyof BillInquiryResult): Row => ({ label, field });

const owner: Row[] = [
  textRow('FULL_NAME', 'FullName'),
  textRow('ADDRESS', 'Address'),
  textRow('BILL_ID', 'BillID'),
  textRow('PAY_ID', 'PaymentID'),
  moneyRow('AMOUNT', 'Amount'),
];
const current = dateRow('CURRENT_DATE', 'CurrentDate');
const previous = dateRow('PREVIOUS_DATE', 'PreviousDate');
const payment = dateRow('PAYMENT_DATE', 'PaymentDate');

/** In the order of the dashboard's tiles. */
const kinds: Record<BillKind, KindOfBill> = {
  IMMOBILE_PHONE: {
    picture: require('@/assets/images/bills/immobile-phone-circle.svg') as number,
    label: 'FIXED_LINE_BILL',
    number: 'fixedLineNumber',
    inquiry: { slug: () => 'get-fixed-line-bill-inquiry', field: 'FixedLineNumber' },
    rows: [],
  },
  GAS: {
    picture: require('@/assets/images/bills/gas-circle.svg') as number,
    label: 'GAS_BILL',
    number: 'billId',
    inquiry: { slug: () => 'get-gas-bill-inquiry', field: 'GasBillID' },
    rows: [
      ...owner,
      textRow('CONSUMPTION_TYPE', 'ConsumptionType'),
      textRow('CURRENT_COUNTER_DIGIT', 'CurrentCounterDigit'),
      textRow('PREVIOUS_COUNTER_DIGIT', 'PreviousCounterDigit'),
      current,
      previous,
      payment,
      moneyRow('INSURANCE', 'Insurance'),
      moneyRow('TAX', 'Tax'),
      moneyRow('ABONMAN', 'Abonman'),
    ],
  },
  WATER: {
    picture: require('@/assets/images/bills/water-circle.svg') as number,
    label: 'WATER_BILL',
    number: 'billId',
    inquiry: { slug: () => 'get-water-bill-inquiry', field: 'WaterBillID' },
    rows: [...owner, current, previous, payment],
  },
  ELECTRICITY: {
    picture: require('@/assets/images/bills/electricity-circle.svg') as number,
    label: 'ELECTRICITY_BILL',
    number: 'billId',
    inquiry: { slug: () => 'get-electricity-bill-inquiry', field: 'ElectricityBillID' },
    rows: [
      ...owner,
      textRow('TARIFF_TYPE', 'TariffType'),
      textRow('AVERAGE_CONSUMPTION', 'AverageConsumption'),
      textRow('BILL_CUSTOMER_TYPE', 'CustomerType'),
      textRow('CYCLE', 'Cycle'),
      current,
      payment,
      previous,
      moneyRow('INSURANCE', 'InsuranceAmount'),
      moneyRow('TAX_AMOUNT', 'TaxAmount'),
      moneyRow('POWER_PAYTOLL_AMOUNT', 'PowerPaytollAmount'),
      textRow('TOTAL_DAYS', 'TotalDays'),
      textRow('SALE_YEAR', 'SaleYear'),
    ],
  },
  MOBILE_PHONE: {
    picture: require('@/assets/images/bills/mobile-phone-circle.svg') as number,
    label: 'MOBILE_BILL',
    number: 'mobileNumber',
    inquiry: { slug: getMobileOperatorApiSlug, field: 'MobileNumber' },
    rows: [],
  },
  OTHER_BILLS: {
    picture: require('@/assets/images/bills/other-bills-circle.svg') as number,
    label: 'BILL',
    number: 'billId',
    rows: [
      textRow('TITLE', 'title'),
      textRow('FOREIGN_TITLE', 'foreignTitle'),
      moneyRow('AMOUNT', 'Amount'),
      { label: 'PAID_STATUS', field: 'paid', is: 'state' },
      dateRow('PAY_DATE', 'payDate'),
      textRow('REFERENCE_NUMBER', 'referenceNumber'),
    ],
  },
};

export const allBillKinds = Object.keys(kinds) as BillKind[];

/** What belongs to a kind. One that a newer server may know is treated like any other bill. */
export const billKind = (kind: BillKind): KindOfBill => (Object.hasOwn(kinds, kind) ? kinds[kind] : kinds.OTHER_BILLS);

/** Phone bills are paid by the term. */
export const hasTerms = (kind: BillKind) => billKind(kind).number !== 'billId';

/** The day of a date such as "01/15/2025 00:00:00" in the Jalali calendar. Any other text stays as it is. */
export function billDay(date: string): string {
  const [, month, day, year] = /^(\d\d)\/(\d\d)\/(\d{4})\b/.exec(date) ?? [];
  if (!year) return date;
  return formatDate(`${year}-${month}-${day}T00:00:00Z`, 'jYYYY/jMM/jDD', { language: 'fa', utcOffset: 0 }) || date;
}

/** What is told of a bill, label by label. Dates are left as the answer has them, or written by `writeDate`. */
export function billRows(
  result: BillInquiryResult,
  writeDate: (date: string) => string = leftToRightText,
): { label: TextKey; value: string }[] {
  return billKind(result.type).rows.flatMap(({ label, field, is }) => {
    const value = result[field];
    if (is === 'state') return { label, value: t(value === true ? 'PAID' : 'NOT_PAID') };
    if (typeof value !== 'string' && typeof value !== 'number') return [];
    if (value === '' || (is === 'money' && !Number(value))) return [];
    if (is === 'money') return { label, value: amountText(value, RIAL) };
    return { label, value: is === 'date' ? writeDate(String(value)) : String(value) };
  });
}
