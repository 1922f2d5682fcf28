import type { GatewayPayment } from '@/api/gateway';

/** What is left of a payment for the business once the gateway has taken its fee; 0 where either of them is missing. */
export function calculateMerchantShare({
  paymentAmount,
  transactionFee,
}: Pick<GatewayPayment, 'paymentAmount' | 'transactionFee'>): number {
  const [paid, fee] = [Number(paymentAmount), Number(transactionFee)];
  return paid && fee ? paid - fee : 0;
}
