/** A value rounded to so many decimals, with an exact half upwards; 0 for anything but a number. */
export function fixRounding(value: number | string | null | undefined, places = 0): number {
  const factor = 10 ** places;
  return Math.round(Number(value ?? 0) * factor) / factor || 0;
}
