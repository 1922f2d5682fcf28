export const depositsTexts = {};
