import type { LoyaltyHistoryEntry } from '@/api/account';
import { collection } from './records';

export const loyaltyEntries = collection<LoyaltyHistoryEntry & { userId: string }>('loyaltyEntries');

export const loyaltyBalance = (userId: string) =>
  loyaltyEntries
    .filter((entry) => entry.userId === userId)
    .reduce((sum, { increase, decrease }) => sum + increase - decrease, 0);
