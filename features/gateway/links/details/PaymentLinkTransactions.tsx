import type { PaymentLink } from '@/api/gateway';

export const PaymentLinkTransactions = (_props: { linkData: PaymentLink }) => null;
