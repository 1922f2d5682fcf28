export const sharedTexts = {};
