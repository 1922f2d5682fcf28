/** What the forms for a card's PINs ask for, as typed. */
export interface PinForm {
  /** The present second PIN. The first one needs none. */
  pin: string;
  newPin: string;
  confirmNewPin: string;
  cvv2: string;
  month: string;
  year: string;
}

const FIRST_PIN_LENGTH = 4;
const LEAST_SECOND_PIN_LENGTH = 5;

const isWhole = ({ newPin, confirmNewPin, cvv2, month, year }: PinForm) =>
  newPin === confirmNewPin && [cvv2, month, year].every(Boolean);

export const canSetFirstPin = (form: PinForm) => isWhole(form) && form.newPin.length === FIRST_PIN_LENGTH;

export const canSetSecondPin = (form: PinForm) =>
  isWhole(form) && [form.pin, form.newPin].every(({ length }) => length >= LEAST_SECOND_PIN_LENGTH);
