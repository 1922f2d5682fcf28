/** A value as a JavaScript literal, escaped so that no text in it can end the literal or the script. */
export const scriptLiteral = (value: unknown) =>
  JSON.stringify(value).replace(/[<\u2028\u2029]/g, (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`);
