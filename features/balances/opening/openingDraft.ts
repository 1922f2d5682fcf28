import type { OpeningBalanceDraft, OpeningVoucherBody } from '@/api/balances';
import type { VoucherItem } from '@/api/vouchers';
import { deviceStorage } from '@/core/persistence/storage';
import type { FinancialYear } from '@/core/stores/types';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { today, withinEdgeDay } from '@/ui/dates/dates';

/*
 * An opening balance that is being entered lies on the device, one for each business, year and user, until it is saved as
 * the year's opening voucher. It stays when the user signs out, and a colleague who signs in then doesn't see it. What
 * storage refuses is raised.
 */

const keyOf = (companyId: string, fyId: string) => `OPENING_BALANCE_${companyId}_${fyId}_${userAccountStore.id}`;

interface StoredDraft extends OpeningBalanceDraft {
  /** The year's lines when the draft was begun, from which a colleague's later changes are told. */
  begunWith?: readonly VoucherItem[];
}

const isDraft = (value: unknown): value is StoredDraft =>
  typeof value === 'object' && value !== null && Array.isArray((value as OpeningBalanceDraft).voucherItems);

/** What nobody can read counts as absent. */
export async function readOpeningDraft(companyId: string, fyId: string): Promise<StoredDraft | null> {
  const text = await deviceStorage.getItem(keyOf(companyId, fyId));
  try {
    const draft: unknown = JSON.parse(text ?? 'null');
    return isDraft(draft) ? draft : null;
  } catch {
    return null;
  }
}

/** `shown` is what a new draft begins with; later writes keep it. */
export async function writeOpeningDraft(
  companyId: string,
  fyId: string,
  voucherItems: VoucherItem[],
  shown: readonly VoucherItem[] = [],
): Promise<StoredDraft> {
  const before = await readOpeningDraft(companyId, fyId);
  const draft: StoredDraft = {
    companyId,
    companyFinancialYearId: fyId,
    description: t('OPENING_BALANCE'),
    type: 'MANUAL',
    createDate: today(),
    isOpenningVoucher: true,
    voucherItems,
    begunWith: before ? before.begunWith : shown,
  };
  await deviceStorage.setItem(keyOf(companyId, fyId), JSON.stringify(draft));
  return draft;
}

export const removeOpeningDraft = (companyId: string, fyId: string) => deviceStorage.removeItem(keyOf(companyId, fyId));

/** A draft, or the server's proposal from another year, as this year's opening voucher. */
export const toOpeningVoucher = (
  voucher: Omit<OpeningVoucherBody, 'voucherKind'>,
  { _id, fromDate }: Pick<FinancialYear, '_id' | 'fromDate'>,
): OpeningVoucherBody => ({
  ...voucher,
  companyFinancialYearId: _id,
  createDate: fromDate ? withinEdgeDay(fromDate) : today(),
  voucherKind: 'OPENNING_BALANCE',
});
