import type { PaymentLink } from '@/api/gateway';
import { dayOfInstant, readDate } from '@/ui/dates/dates';

export interface PaymentLinkDisplayStatus {
  status: 'LOCKED' | 'DEACTIVE' | 'EXPIRED' | 'ENABLED' | 'SOLD_OUT';
  lockReason?: string;
}

/** What a list shows about a link; the first problem counts. A link can be paid until the end of its last day. */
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
