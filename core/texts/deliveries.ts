export const deliveriesTexts = {};
