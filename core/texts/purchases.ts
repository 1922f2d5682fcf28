export const purchasesTexts = {};
