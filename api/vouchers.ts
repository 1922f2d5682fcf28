import { apiRequest, path } from '@/core/request/apiRequest';
import type { AccountSide } from '@/core/stores/types';
import type { AccountPath } from './chartOfAccounts';

export type VoucherKind = 'REGULAR' | 'OPENNING_BALANCE' | 'CLOSING_BALANCE' | 'DRAFT' | 'CLOSING_TEMPORARY_ACCOUNTS';

/** The value of an analytical tag on a line. */
export interface VoucherLineTag {
  tagDefinitionId: string;
  tagValueId: string;
}

/** One line of a voucher: an amount on one side of an account. */
export interface VoucherItem extends AccountPath {
  _id?: string;
  /** The account's own side in the chart. */
  defaultDebitCredit?: AccountSide;
  debitAmount?: number | null;
  creditAmount?: number | null;
  lineDescription?: string;
  analyticalTags?: VoucherLineTag[];
}

/** A record outside the books to which a voucher belongs. */
export interface VoucherReference {
  module: string;
  referenceId: string;
}

/** A double entry in one financial year of a business. */
export interface Voucher {
  _id: string;
  /** Counts up within the year. */
  number: number;
  companyId: string;
  companyFinancialYearId: string;
  description: string;
  /** The voucher's date. */
  createDate: number;
  /** "AUTO" when a document has made it. */
  type: 'AUTO' | 'MANUAL';
  /** The kind of document that has made it. */
  autoOptions?: { module: string };
  voucherKind: VoucherKind;
  reviewRequired: boolean;
  manualNumber?: number;
  locked?: boolean;
  /** Whoever has deleted it: it stays listed, and counts nowhere. */
  deletedBy?: string;
  references?: VoucherReference[];
  attachments?: string[];
  voucherItems: VoucherItem[];
}

/** The voucher that a document brings along when it is saved. */
export type VoucherInfo = Pick<
  Voucher,
  'companyId' | 'companyFinancialYearId' | 'description' | 'voucherKind' | 'createDate' | 'type' | 'voucherItems'
> &
  Partial<Pick<Voucher, 'autoOptions' | 'reviewRequired'>>;

export const getVoucherByVoucherId = (companyId: string, fyId: string, voucherId: string) =>
  apiRequest<{ itemInfo: Voucher }>('getVoucherByVoucherId', {
    path: path`/voucher/get/${companyId}/${fyId}/${voucherId}`,
  });
