export const businessTexts = {};
