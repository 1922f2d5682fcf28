export const journalTexts = {};
