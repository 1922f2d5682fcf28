const DECIMAL = /^[+-]?(\d+\.?\d*|\.\d+)$/;

/** Whether the whole of a value reads as one decimal number; an amount that is still being typed ("12.") does. */
export function isDecimalNumber(value: unknown): value is string | number {
  return typeof value === 'number' ? Number.isFinite(value) : typeof value === 'string' && DECIMAL.test(value.trim());
}

/** Whether an amount must be refused: it is no number, or so large that it would no longer be exact. No amount is fine. */
export function checkErrors(value: unknown): boolean {
  if (value === undefined || value === null || value === '') return false;
  return !isDecimalNumber(value) || Math.abs(Number(value)) > Number.MAX_SAFE_INTEGER;
}

/** Whether a text is a share of something, from 0 to 100. */
export const isPercent = (text: string) => isDecimalNumber(text) && Number(text) >= 0 && Number(text) <= 100;

/** Whether a form has any error. */
export function hasTrueProperty(flags: object | null | undefined): boolean {
  return Object.values(flags ?? {}).includes(true);
}
