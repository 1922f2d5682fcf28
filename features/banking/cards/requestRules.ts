/** Where a new card is to be sent, as typed. */
export interface RequestForm {
  mobile: string;
  postalCode: string;
  province: string;
  city: string;
  address: string;
}

const isPlain = (text: string) => text !== '' && !/['"`]/.test(text);

/** What the bank takes of each field. */
export const requestRules: Record<keyof RequestForm, (text: string) => boolean> = {
  mobile: (text) => text.length === 11,
  postalCode: (text) => /^\d{10}$/.test(text),
  province: isPlain,
  city: isPlain,
  address: isPlain,
};

const names = Object.keys(requestRules) as (keyof RequestForm)[];

export const canRequest = (form: RequestForm) => names.every((name) => requestRules[name](form[name]));

export const wholeAddress = ({ province, city, address, mobile }: RequestForm) =>
  [province, city, address, mobile].join(' - ');
