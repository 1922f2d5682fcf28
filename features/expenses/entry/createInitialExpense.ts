import type { VoucherReference } from '@/api/vouchers';
import { isRtl } from '@/core/platform/direction';
import { t } from '@/core/translations/LanguageProvider';
import { ofOnlinePayment, ofStatementLine } from '@/features/accounting/shared/vouchers/references';
import type { IncomeStart, PaidLink } from '@/features/expenses/wizardStart';
import { countsInRials } from '@/ui/amounts/businessCurrency';
import { fixRounding } from '@/ui/amounts/fixRounding';
import { rialText } from '@/ui/amounts/RialAmountText';
import { convertBankDateToMiliseconds } from '@/ui/dates/bankDates';
import type { ExpenseEntry } from './expenseEntry';

type Prefill = Partial<Pick<ExpenseEntry, 'amount' | 'date' | 'description' | 'start'>>;

/** Rials. A business that counts in another currency has to say what they are worth there. */
const wholeAmount = (amount: unknown): Prefill =>
  countsInRials() && amount && Number.isFinite(Number(amount))
    ? { amount: String(fixRounding(Math.abs(Number(amount)))) }
    : {};

function ofStatement({ transferAmount, date, description }: NonNullable<IncomeStart['statementData']>): Prefill {
  const instant = convertBankDateToMiliseconds(date);
  return { ...wholeAmount(transferAmount), ...(instant && { date: instant }), ...(description && { description }) };
}

/** What a payer has answered, in one line. */
export const createStringFromRequiredData = (list: readonly { title: string; value: string }[]): string =>
  list.map(({ title, value }) => `${title} : ${value}`).join(' - ');

/** From right to left, a masked number's groups would appear in reverse, so they are reversed here. */
const formatCardNumber = (pan: string) => {
  const groups = pan.split(/(\*+)/);
  return isRtl() && groups.length === 3 ? groups.toReversed().join('') : pan;
};

const ofPaidLink = ({ amount, createDate, title = '', requiredData, pan }: PaidLink): Prefill => ({
  ...wholeAmount(amount),
  ...(createDate && { date: createDate }),
  description: [
    title,
    ...(amount && !countsInRials() ? [rialText(amount)] : []),
    ...(requiredData?.length ? [createStringFromRequiredData(requiredData)] : []),
    ...(pan ? [`${t('CARD_NUM')} : ${formatCardNumber(pan)}`] : []),
  ].join('\n'),
});

/** The money with which an entry was begun, as its voucher names it. */
export function moneyOf(start: IncomeStart = {}): VoucherReference | undefined {
  const { isFromBank, statementData, isFromPeloraPay, transactionData } = start;
  if (isFromBank && statementData?.statementId) return ofStatementLine(statementData.statementId);
  return isFromPeloraPay && transactionData?.id ? ofOnlinePayment(transactionData.id) : undefined;
}

/** What a new entry has from the money that it is about, for `startExpense`. */
export const createInitialExpense = (start: IncomeStart = {}): Prefill => ({
  start,
  ...(start.isFromBank && start.statementData && ofStatement(start.statementData)),
  ...(start.isFromPeloraPay && start.transactionData && ofPaidLink(start.transactionData)),
});
