import type { CardBean } from '@/api/bankCards';
import type { DepositBean } from '@/api/bankDeposits';
import type { DestinationType } from '@/api/bankTransfers';

/** The number by which a source would itself be a destination. */
export function sourceNumber(type: DestinationType, source: CardBean | DepositBean): string {
  if ('pan' in source) return source.pan;
  return type === 'IBAN' ? source.ibanNumber : source.depositNumber;
}
