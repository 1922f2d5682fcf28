import type { CustomerAddress } from '@/api/customers';

const parts = ['countryRegion', 'state', 'city', 'street2', 'street1'] as const;

/** An address in one line, from the country down to the street, with a blank after each part. */
export const generateAddress = (address: Partial<CustomerAddress> | undefined): string =>
  parts.map((part) => (address?.[part] ? `${address[part]} ` : '')).join('');
