/**
 * An amount with the decimals that the business sees. The others are cut and never rounded, as `formatNumber` writes them:
 * what is shown, asked for and compared is then the same everywhere.
 */
export function cutDecimals(amount: number, places: number): number {
  const factor = 10 ** places;
  const scaled = amount * factor;
  // Fifteen digits are exact; the ones after them are the noise of sums like 0.1 + 0.2.
  const isExact = Number.isInteger(scaled) || Math.abs(scaled) >= 1e15;
  return Math.trunc(isExact ? scaled : Number(scaled.toPrecision(15))) / factor || 0;
}
