/** A long number with its middle hidden: the first six and the last four characters stay. */
export const maskString = (text: string) =>
  text.length > 10 ? text.slice(0, 6) + '*'.repeat(text.length - 10) + text.slice(-4) : text;

export const fullName = (firstName = '', lastName = '') => `${firstName} ${lastName}`.trim();
