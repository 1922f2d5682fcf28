import type { TicketServiceType } from '@/api/bankTransfers';
import type { FeatureFlag } from '@/core/flags';
import type { TextKey } from '@/core/texts/tables';

/** The ways to another bank, in the order in which they are offered. */
export const transferMethods = {
  SATNA: {
    least: 1_000_000_000,
    most: Infinity,
    rialsForOne: 5000,
    leastFee: 0,
    mostFee: 500_000,
    flag: 'disable-bank-satna',
    ticketType: 'SATNA',
    description: 'SATNA_MINIMUM_AMOUNT_DESCRIPTION',
  },
  PAYA: {
    least: 1,
    most: 2_000_000_000,
    rialsForOne: 10_000,
    leastFee: 4000,
    mostFee: 120_000,
    flag: 'disable-bank-paya',
    ticketType: 'NORMAL_ACH_TRANSFER',
    description: 'PAYA_ADDITIONAL_DESCRIPTION',
  },
  POL: {
    least: 1,
    most: 1_000_000_000,
    rialsForOne: 5000,
    leastFee: 8000,
    mostFee: Infinity,
    flag: undefined,
    ticketType: 'POL_PAYMENT',
    description: 'POL_ADDITIONAL_DESCRIPTION',
  },
} as const satisfies Record<string, MethodRules>;

interface MethodRules {
  /** Rials that it carries. */
  least: number;
  most: number;
  /** The fee is one rial for this many, within its bounds. */
  rialsForOne: number;
  leastFee: number;
  mostFee: number;
  /** Switches it off. */
  flag?: Extract<FeatureFlag, `disable-bank-${string}`>;
  ticketType: TicketServiceType;
  description: TextKey;
}

export type TransferMethod = keyof typeof transferMethods;

/** Whether a method carries this amount. */
export function carries(method: TransferMethod, amount: number): boolean {
  const { least, most } = transferMethods[method];
  return amount >= least && amount <= most;
}

/** Whole rials, halves rounded up. */
export function feeOf(method: TransferMethod, amount: number): number {
  const { rialsForOne, leastFee, mostFee } = transferMethods[method];
  return Math.max(leastFee, Math.min(mostFee, Math.round(amount / rialsForOne)));
}
