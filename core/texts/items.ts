export const itemsTexts = {};
