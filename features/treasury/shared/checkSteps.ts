import type { Check, CheckStatus } from '@/api/checks';
import { forState } from '@/core/forState';

/*
 * The way that a cheque can go, for the app, which offers it, and for the local backend, which accepts it.
 */

interface StatusRule {
  types: readonly Check['type'][];
  /** Then the cheque is out of the books. */
  moneyGoes?: 'TO_BANK' | 'BACK' | 'ON';
}

const both = ['RECEIVED', 'ISSUED'] as const;
export const statusRules: Record<CheckStatus, StatusRule> = {
  RECEIVED: { types: ['RECEIVED'] },
  SENT_TO_BANK: { types: ['RECEIVED'] },
  ISSUED: { types: ['ISSUED'] },
  DELIVERED: { types: ['ISSUED'] },
  CLEARED: { types: both, moneyGoes: 'TO_BANK' },
  BOUNCED: { types: both, moneyGoes: 'BACK' },
  CANCELLED: { types: both, moneyGoes: 'BACK' },
  TRANSFERRED: { types: ['RECEIVED'], moneyGoes: 'ON' },
};

/** All that a cheque of a type can come to. */
export const statusesOf = (type: Check['type']) =>
  (Object.keys(statusRules) as CheckStatus[]).filter((status) => statusRules[status].types.includes(type));

const firstOf = (type: Check['type']) => statusesOf(type).filter((status) => !statusRules[status].moneyGoes);
/** With one of these statuses a cheque can still be used. */
export const firstStatuses = { RECEIVED: firstOf('RECEIVED'), ISSUED: firstOf('ISSUED') };

/** What a cheque can come to from where it is. One that was passed on can still bounce there. */
export function nextStatuses({ type, status = type }: Pick<Check, 'type' | 'status'>): CheckStatus[] {
  if (firstStatuses[type].includes(status)) return statusesOf(type);
  return forState(statusRules, status)?.moneyGoes === 'ON' ? ['BOUNCED'] : [];
}
