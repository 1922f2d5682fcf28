import type { CustomerBody, CustomerContact } from '@/api/customers';

/** Whether a form may keep what stands in its email field. */
export const isValidEmail = (email: string | undefined): boolean =>
  !email?.trim() || /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email);

export const isContactPersonValid = ({ firstName, lastName, email }: CustomerContact): boolean =>
  firstName !== '' && lastName !== '' && isValidEmail(email);

/** Whether a person can be saved as a form has them. */
export const canSave = ({ customerDisplayName, email }: CustomerBody): boolean =>
  Boolean(customerDisplayName) && isValidEmail(email);
