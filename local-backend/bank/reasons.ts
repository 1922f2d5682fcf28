import type { TransactionReasonItem } from '@/api/bankTransfers';
import { refuse } from '@/local-backend/server/refusal';

/** What money may be sent for. "LMAP" is for moving it between deposits of one customer. */
export const transferReasons: TransactionReasonItem[] = [
  { code: 'GPPC', description: 'خرید کالا و خدمات' },
  { code: 'SALP', description: 'واریز حقوق' },
  { code: 'LMAP', description: 'مدیریت نقدینگی' },
  { code: 'RENP', description: 'اجاره' },
  { code: 'DSPP', description: 'تادیه دیون' },
  { code: 'TAXP', description: 'مالیات و عوارض' },
  { code: 'INSP', description: 'بیمه' },
  { code: 'OTHP', description: 'سایر' },
];

export function checkReason(code: string | undefined) {
  if (code && !transferReasons.some((reason) => reason.code === code)) refuse('SERVER_REASON_UNKNOWN');
}
