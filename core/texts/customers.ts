export const customersTexts = {};
