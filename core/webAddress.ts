/** A web address as people type it, which may lack the scheme. Phone numbers and e-mail addresses have one of their own. */
export const withScheme = (text: string): string =>
  /^(https?:\/\/|tel:|mailto:)/i.test(text) ? text : `https://${text}`;
