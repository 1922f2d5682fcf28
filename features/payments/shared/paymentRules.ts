import type { AccountLevels, AccountPath, PostingRole, ResolvedPostingPaths } from '@/api/chartOfAccounts';
import type { FundSource, PaymentAccount } from '@/api/payments';
import { businessStore } from '@/core/stores/business';
import type { TextKey } from '@/core/texts/tables';
import { getResolvedPath } from '@/features/accounting/shared/postingPaths';
import { normalizeAccountSlug2ForApi, type VoucherLineDraft } from '@/features/accounting/shared/voucherLines';
import { remainingOf, type PaidAmounts } from '@/features/figures/amountDue';
import { cutDecimals } from '@/ui/amounts/cutDecimals';
import { fixRounding } from '@/ui/amounts/fixRounding';

export const PAYMENT_FUND_SOURCE_METHODS: readonly FundSource[] = ['CASH', 'BANK_TRANSFER', 'CHECK'];

/** The way of paying with which every payment begins. */
export const FIRST_PAYMENT_METHOD: FundSource = 'CASH';

export const PAYMENT_FUND_SOURCE_LABEL_KEYS: Readonly<Record<FundSource, TextKey>> = {
  CASH: 'WEB_PAYMENT_FUND_CASH',
  BANK_TRANSFER: 'WEB_PAYMENT_FUND_BANK',
  CHECK: 'PAYMENT_FUND_CHECK',
};

/** The extensions of the files that can be attached to what customers pay. */
export const PAYMENT_ALLOWED_FILE_TYPES = [
  ...['jpg', 'jpeg', 'png', 'webp', 'gif'],
  ...['pdf', 'doc', 'docx', 'xls', 'xlsx', 'csv', 'txt'],
];

type Paths = ResolvedPostingPaths | null | undefined;

/** The account of a payment, before it is written as the server takes it. */
interface ResolvedPaymentAccount extends Partial<AccountLevels> {
  accountSlug2?: VoucherLineDraft['accountSlug2'];
  debitCredit?: VoucherLineDraft['debitCredit'];
}

/** For businesses without a path for their main cash box. */
const builtInCashBox = {
  generalType: '1',
  subsidiaryType: '1000',
  detailedType: '1100',
  accountSlug: '1101',
  accountSlug2: '3000000',
} satisfies AccountPath;

const levelsOf = ({ generalType, subsidiaryType, detailedType, accountSlug }: VoucherLineDraft) => ({
  generalType,
  subsidiaryType,
  detailedType,
  accountSlug,
});

/** The user's choice, else the server's default, else the business's cash box. */
export function resolvePaymentAccountDataForSubmit({
  toVoucherItem: picked,
  paymentAccountsDefault: usual,
  resolvedPaths,
  fallbackCashRole = 'PAYMENT_CASH_MAIN',
}: {
  toVoucherItem?: VoucherLineDraft;
  paymentAccountsDefault?: VoucherLineDraft;
  resolvedPaths?: Paths;
  fallbackCashRole?: PostingRole;
}): ResolvedPaymentAccount {
  if (picked?.accountSlug && picked.generalType) {
    return {
      ...levelsOf(picked),
      accountSlug2: picked.accountSlug2 ?? null,
      debitCredit: picked.debitCredit || picked.defaultDebitCredit,
    };
  }
  if (usual?.accountSlug) {
    return {
      ...levelsOf(usual),
      accountSlug2: usual.accountSlug2 || null,
      debitCredit: usual.defaultDebitCredit || usual.debitCredit,
    };
  }
  const cashBox = getResolvedPath(resolvedPaths, fallbackCashRole);
  return {
    generalType: cashBox?.generalType ?? builtInCashBox.generalType,
    subsidiaryType: cashBox?.subsidiaryType ?? builtInCashBox.subsidiaryType,
    detailedType: cashBox?.detailedType ?? builtInCashBox.detailedType,
    accountSlug: cashBox?.accountSlug ?? builtInCashBox.accountSlug,
    accountSlug2: cashBox?.accountSlug2 ?? builtInCashBox.accountSlug2,
    debitCredit: 'DEBIT',
  };
}

/** Whether an account names the very cash box, bank account or cheque. */
export const isPaymentAccountSlug2Valid = (code: VoucherLineDraft['accountSlug2']): boolean =>
  (normalizeAccountSlug2ForApi(code) ?? '') !== '';

export function resolvePaymentSlug2ForApi(
  code: VoucherLineDraft['accountSlug2'],
  resolvedPaths?: Paths,
  role: PostingRole = 'PAYMENT_CASH_MAIN',
): string {
  return String(
    normalizeAccountSlug2ForApi(code) ??
      getResolvedPath(resolvedPaths, role)?.accountSlug2 ??
      builtInCashBox.accountSlug2,
  );
}

export const buildPaymentAccountApiPayload = (
  account: ResolvedPaymentAccount,
  resolvedPaths?: Paths,
  role?: PostingRole,
) =>
  ({
    accountSlug: account.accountSlug,
    accountSlug2: resolvePaymentSlug2ForApi(account.accountSlug2, resolvedPaths, role),
    generalType: account.generalType,
    subsidiaryType: account.subsidiaryType,
    detailedType: account.detailedType,
    defaultDebitCredit: account.debitCredit,
  }) as PaymentAccount;

/** What is still to be paid, at the decimals that the business sees; never below 0. */
export function calcRemaining(invoice: PaidAmounts | null | undefined): number {
  const decimals = Number(businessStore.selectedBusinessSettings.currencyDecimalPlaces ?? 2);
  // The amount is stored with two decimals in every currency.
  return Math.max(0, cutDecimals(fixRounding(remainingOf(invoice ?? {}), Math.max(decimals, 2)), decimals));
}

/** The total of a document, for display beside the amount due. */
export const calcInvoiceTotalAmount = (
  { totalInvoicePrice, amountDue }: PaidAmounts,
  kind: 'payable' | 'receivable',
): number => Number(totalInvoicePrice ?? (kind === 'payable' ? amountDue : 0)) || 0;
