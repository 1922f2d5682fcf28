export const invoicesTexts = {};
