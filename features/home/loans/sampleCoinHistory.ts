import { DAY_MS } from '@/ui/dates/calendars';

/** Coins that came or went. */
export interface CoinHistoryEntry {
  _id: string;
  /** 0 when coins went. */
  increase: number;
  /** 0 when coins came. */
  decrease: number;
  /** ISO 8601. */
  createDate: string;
  transactionType: string;
  description: string;
}

const RARE_KINDS: { description: string; change: number; daysAgo: number[] }[] = [
  { description: 'INVITATION_REWARD', change: 500, daysAgo: [3, 11, 24] },
  { description: 'PRIZE_DRAW', change: -200, daysAgo: [6, 15, 29] },
  { description: 'LOAN_RECEIVED', change: -18_000, daysAgo: [19] },
];

const start = Date.now();

/** One movement a day, the oldest ones further apart. */
const daysAgo = [...Array.from({ length: 32 }, (_, day) => day), 36, 43, 57];

/** Sample records, like all that the loan screens show; the newest come first. */
export const SAMPLE_COIN_HISTORY: CoinHistoryEntry[] = daysAgo.map((day) => {
  const rare = RARE_KINDS.find((kind) => kind.daysAgo.includes(day));
  const change = rare?.change ?? 480 + ((day * 37) % 90);
  return {
    _id: `coins-${day}`,
    increase: Math.max(change, 0),
    decrease: Math.max(-change, 0),
    createDate: new Date(start - day * DAY_MS).toISOString(),
    transactionType: '',
    description: rare?.description ?? 'DAILY_BALANCE_REWARD',
  };
});
