export const supportTexts = {};
