/*
 * Gives each sample shop its estimates, passing them through the same reading as a sent document
 * before they are kept. The number of estimates a business already has decides the next one's
 * number, author and contents, so the order of the calls matters.
 */
import type { EstimateState } from '@/api/estimates';
import type { DocumentBody } from '@/api/invoices';
import { documentShape, readDocument } from '@/local-backend/documents/documents';
import { estimates, estimateStates } from '@/local-backend/documents/estimates';
import { rowsOf } from '@/local-backend/server/businesses';
import { asSent, read } from '@/local-backend/server/input';
import { newId } from '@/local-backend/server/records';
import { documentOf } from './documents';
import { at, noon, type Sample, type Shop } from './shop';

function addEstimate(shop: Shop, dueInDays: number, state: EstimateState) {
  const { business, authors } = shop;
  // Counted before the new one is put, so a business without estimates starts at 501. The shift by
  // 2 below makes that first one from document 2, which has one line and no shipping.
  const index = rowsOf(business, estimates).length;
  estimates.put({
    ...readDocument(business, read(asSent<DocumentBody>(documentOf(shop, index + 2, dueInDays)), documentShape)),
    _id: newId(),
    creatorUserId: at(authors, index),
    estimateNumber: `${business.settings.estimateNumberPrefix}${501 + index}`,
    state,
    ...(state === 'REQUEST_CHANGES' && {
      comments: [
        { createDate: noon(-2), text: 'لطفاً تعداد را نصف کنید.' },
        { createDate: noon(-1), text: 'ارسال تا پایان هفته ممکن است؟' },
      ],
    }),
  });
}

export const estimateSample: Sample = {
  coffeeShop(shop) {
    addEstimate(shop, 0, 'PENDING');
    // Due days run from -20 to 28 in steps of 4.
    for (let index = 0; index < 13; index += 1) addEstimate(shop, index * 4 - 20, at(estimateStates, index));
  },
  exportShop(shop) {
    addEstimate(shop, 1, 'PENDING');
    addEstimate(shop, 9, 'ACCEPT');
  },
};
