/** A rate with its sign, which some are stored with. */
export const percentText = (rate: number | string | undefined): string => `${String(rate).replace('%', '').trim()}%`;
