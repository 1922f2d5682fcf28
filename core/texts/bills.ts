export const billsTexts = {};
