/** What counts as a first or last name. */
export const isName = (text: string) => /^.{3,}$/.test(text);

/** Whether a password holds a letter of both cases, a digit and a sign, as the server wants it. */
const strongPassword = (password: string) =>
  [/[a-z]/, /[A-Z]/, /[0-9]/, /[$@!%*#.?&]/].every((kind) => kind.test(password));

/** What is wrong with a new password and its repetition: a text key, or nothing. */
export function newPasswordError(password: string, confirmation: string) {
  if (password.length < 8 || !strongPassword(password)) return 'ENTER_STRONG_PASSWORD';
  return password === confirmation ? '' : 'CONFIRM_PASSWORD_NOT_MATCHING';
}
