import type { PaymentLink } from '@/api/gateway';
import { dayOfInstant, readDate } from '@/ui/dates/dates';

export interface PaymentLinkDisplayStatus {
  status: 'LOCKED' | 'DEACTIVE' | 'EXPIRED' | 'ENABLED' | 'SOLD_OUT';
  lockReason?: string;
}

/** What a link is to those who look at it; the first of its troubles counts. It can be paid until its last day is over. */
export function getTerminalLinkListDisplayStatus({
  enabled,
  expirationDate,
  status,
  lockReason,
  count,
}: Pick<PaymentLink, 'enabled' | 'expirationDate' | 'status' | 'lockReason' | 'count'>): PaymentLinkDisplayStatus {
  if (status === 'LOCKED') return { status, lockReason };
  if (!enabled) return { status: 'DEACTIVE' };
  const lastDay = readDate(expirationDate);
  if (lastDay !== null && dayOfInstant(lastDay) < dayOfInstant(Date.now())) return { status: 'EXPIRED' };
  return { status: count === 0 ? 'SOLD_OUT' : 'ENABLED' };
}
