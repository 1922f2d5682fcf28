import type * as api from '@/api/vouchers';
import { rowOf } from '@/local-backend/server/businesses';
import { refuse } from '@/local-backend/server/refusal';
import { get, type Answers } from '@/local-backend/server/router';
import { vouchers } from './vouchers';

export const voucherRoutes: Pick<Answers<typeof api>, 'getVoucherByVoucherId'> = {
  getVoucherByVoucherId: get('/voucher/get/:companyId/:yearId/:voucherId', ({ business, params }) => {
    const voucher = rowOf(business, vouchers, params.voucherId);
    if (voucher.companyFinancialYearId !== params.yearId) refuse('SERVER_RECORD_GONE', 404);
    return { itemInfo: voucher };
  }),
};
