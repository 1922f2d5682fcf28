import type { TextKey } from '@/core/texts/tables';

/** Where the bank sends a card, as typed. */
export interface CardAddress {
  postalCode: string;
  province: string;
  city: string;
  address: string;
}

const isPlain = (text: string) => text !== '' && !/['"`]/.test(text);

/** What the bank takes of each field. */
export const cardAddressRules: Record<keyof CardAddress, (text: string) => boolean> = {
  postalCode: (text) => /^\d{10}$/.test(text),
  province: isPlain,
  city: isPlain,
  address: isPlain,
};

/** What to say when it doesn't. */
export const cardAddressErrors: Record<keyof CardAddress, TextKey> = {
  postalCode: 'ENTER_VALID_POSTAL_CODE_WITH_EN_NUMBERS',
  province: 'ADDRESS_SHOULD_NOT_CONTAIN_SPECIAL_CHARACTERS',
  city: 'ADDRESS_SHOULD_NOT_CONTAIN_SPECIAL_CHARACTERS',
  address: 'ADDRESS_SHOULD_NOT_CONTAIN_SPECIAL_CHARACTERS',
};

export const joinAddress = ({ province, city, address }: Omit<CardAddress, 'postalCode'>) =>
  [province, city, address].join(' - ');
