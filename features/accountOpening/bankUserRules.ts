/** What the internet bank takes as a user name. */
export const isBankUsername = (text: string) => /^[0-9a-z][0-9a-z_.-]{4,19}$/.test(text);

/** What it takes as a password. From "*" to "." is a range, which "+" and "," belong to. */
export const isBankPassword = (text: string) =>
  /^(?=.*?[A-Z])(?=.*?[a-z])(?=.*?[0-9])(?=.*?[#?!@$%^&*-.]).{8,20}$/.test(text);
