export const kitTexts = {};
