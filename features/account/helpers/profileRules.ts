/** What counts as a first or last name. */
export const isName = (text: string) => /^.{3,}$/.test(text);

/** Whether a password holds a letter of both cases, a digit and a sign, as the server wants it. */
export const strongPassword = (password: string) =>
  [/[a-z]/, /[A-Z]/, /[0-9]/, /[$@!%*#.?&]/].every((kind) => kind.test(password));
