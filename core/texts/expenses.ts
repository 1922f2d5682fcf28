export const expensesTexts = {};
