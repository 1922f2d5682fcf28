import type { Check, CheckStatus } from '@/api/checks';
import { preferencesStore } from '@/core/stores/preferences';
import type { AccountSide } from '@/core/stores/types';
import { forState } from '@/core/forState';
import type { IconName } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { firstStatuses } from './checkSteps';

interface StatusFacts {
  colour: 'primary' | 'grassGreen' | 'errorRed' | 'border' | 'minor';
  icon: IconName;
  chip: [background: keyof typeof Palette, text: keyof typeof Palette];
}

const fresh: StatusFacts = { colour: 'primary', icon: 'check-circle', chip: ['primaryLighter', 'primaryDarker'] };
const underWay: StatusFacts = { colour: 'minor', icon: 'check-circle', chip: ['warningLight', 'warningDark'] };
const plain: StatusFacts = { colour: 'minor', icon: 'check-circle', chip: ['neutralBody', 'neutralDark'] };

const statuses: Record<CheckStatus, StatusFacts> = {
  RECEIVED: fresh,
  ISSUED: fresh,
  DELIVERED: underWay,
  SENT_TO_BANK: { ...underWay, icon: 'check-book' },
  CLEARED: { colour: 'grassGreen', icon: 'check', chip: ['successLight', 'successDark'] },
  BOUNCED: { colour: 'errorRed', icon: 'close', chip: ['errorLight', 'error'] },
  CANCELLED: { colour: 'border', icon: 'close', chip: ['neutralBody', 'neutralDarkest'] },
  TRANSFERRED: plain,
};

const lookOf = (status: string | undefined) => forState(statuses, status) ?? plain;

export const getCheckStatusColor = (status?: string): string => preferencesStore.NEWCOLORS[lookOf(status).colour];

export const getCheckStatusIcon = (status?: string): IconName => lookOf(status).icon;

export function getCheckStatusChipStyle(status?: string) {
  const [backgroundColor, color] = lookOf(status).chip;
  return { backgroundColor: Palette[backgroundColor], color: Palette[color] };
}

export const { RECEIVED: RECEIVED_ELIGIBLE_FOR_PAYMENT, ISSUED: ISSUED_ELIGIBLE_FOR_PAYMENT } = firstStatuses;

/** Whether a cheque hasn't been cleared, passed on or returned. `side` is the list that it stands in. */
export const isCheckOpen = ({ type, status }: Pick<Check, 'type' | 'status'>, side = type): boolean =>
  (side === 'RECEIVED' ? RECEIVED_ELIGIBLE_FOR_PAYMENT : ISSUED_ELIGIBLE_FOR_PAYMENT).some((one) => one === status);

/** Whether a cheque can still make a payment, which takes the whole of it. */
export const isCheckEligibleForPaymentAccounting = (
  check: Pick<Check, 'type' | 'status' | 'relatedVoucherCount'> | null | undefined,
  side?: Check['type'],
): boolean => Boolean(check && !check.relatedVoucherCount && isCheckOpen(check, side));

/** The side of their account on which cheques stand: received ones are owed to the business, issued ones by it. */
export const sideOfChecks = (type: Check['type']): AccountSide => (type === 'RECEIVED' ? 'DEBIT' : 'CREDIT');

/** Whether something can still be entered on this side of a cheque's account. */
export const hasRoom = (check: Pick<Check, 'type' | 'status' | 'room'>, side: AccountSide): boolean =>
  check.room ? check.room[side] > 0 : isCheckOpen(check);
