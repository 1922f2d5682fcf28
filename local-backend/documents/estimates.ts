import type { Estimate, EstimateComment, EstimateState } from '@/api/estimates';
import { namesCustomers } from '@/local-backend/customers/customers';
import { toReadDocument, totalOf, type KeptDocument } from './documents';
import { collection, type Kept } from '@/local-backend/server/records';

/** Each state of an estimate, and whether the business itself can give it. */
const states: Record<EstimateState, boolean> = { PENDING: true, ACCEPT: true, REQUEST_CHANGES: false, REJECT: true };
export const estimateStates = Object.keys(states) as EstimateState[];
export const estimateMarks = estimateStates.filter((state) => states[state]);

export interface KeptEstimate extends KeptDocument {
  estimateNumber: string;
  state: EstimateState;
  comments?: EstimateComment[];
  /** By which its customer finds it on the web. */
  shareId?: string;
  /** The invoice that was made of it. */
  invoiceId?: string;
}

export const estimates = namesCustomers(collection<KeptEstimate>('estimates'));

export function toReadEstimate(estimate: Kept<KeptEstimate>, origin: string): Estimate {
  const total = totalOf(estimate);
  return { ...toReadDocument(estimate, origin), totalEstimatePrice: total, amountDue: total };
}
