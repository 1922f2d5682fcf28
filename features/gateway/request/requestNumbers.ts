/** What the field behind "+98" shows of a stored mobile number: its ten digits, or nothing. */
export function localMobile(stored: string | null | undefined): string {
  const digits = (stored ?? '').slice(-10);
  return /^\d{10}$/.test(digits) ? digits : '';
}

/** What a field for a landline without its area code keeps of a typed text. */
export const readLandline = (typed: string): string => typed.replace(/\D/g, '').slice(0, 8);
