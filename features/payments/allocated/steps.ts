import type { FundSource } from '@/api/payments';
import type { VoucherLineDraft } from '@/features/accounting/shared/voucherLines';
import type { usePaymentAccounts } from '@/features/payments/shared/usePaymentAccounts';
import type { AllocatedById } from './allocation';
import type { OpenInvoice } from './openInvoiceQueries';
import type { Counterparty } from './variants';

/** What the first step hands on. */
export interface Step01Data {
  selectedCustomer: Counterparty;
  /** As it was typed. */
  totalAmount: string;
  createDate: number;
  paymentMethod: FundSource;
  toVoucherItem: VoucherLineDraft;
  paymentAccounts?: ReturnType<typeof usePaymentAccounts>['options'];
}

/** What the second step hands on. */
export interface Step02Data {
  openInvoices: OpenInvoice[];
  allocatedById: AllocatedById;
}
