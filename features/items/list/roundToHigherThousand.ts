/** The lowest multiple of 1,000 that isn't below a value; 0 for what is no number. */
export const roundToHigherThousand = (value: number | string | null | undefined): number =>
  Math.ceil((Number(value) || 0) / 1000) * 1000;
