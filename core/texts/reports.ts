export const reportsTexts = {};
