export const balancesTexts = {};
