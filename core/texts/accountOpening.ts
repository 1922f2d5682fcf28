export const accountOpeningTexts = {};
