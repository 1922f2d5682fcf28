import type { GatewayPayment } from '@/api/gateway';

/** The business's part of a payment after the gateway's fee; 0 if either amount is missing. */
export function calculateMerchantShare({
  paymentAmount,
  transactionFee,
}: Pick<GatewayPayment, 'paymentAmount' | 'transactionFee'>): number {
  const [paid, fee] = [Number(paymentAmount), Number(transactionFee)];
  return paid && fee ? paid - fee : 0;
}
