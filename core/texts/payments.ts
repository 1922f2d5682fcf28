export const paymentsTexts = {};
