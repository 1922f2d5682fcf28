export const bankingTexts = {};
