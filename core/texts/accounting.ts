export const accountingTexts = {};
