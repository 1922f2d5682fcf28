/** What the field behind "+98" shows of a stored mobile number: its ten digits, or nothing. */
export function localMobile(stored: string | null | undefined): string {
  const digits = (stored ?? '').slice(-10);
  return /^\d{10}$/.test(digits) ? digits : '';
}

/** What a field for a landline without its area code keeps of a typed text. A whole number can only have been pasted. */
export function readLandline(typed: string): string {
  const digits = typed.replace(/\D/g, '');
  return /^0\d{10}$/.test(digits) ? digits.slice(3) : digits.slice(0, 8);
}
