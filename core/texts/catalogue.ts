export const catalogueTexts = {};
