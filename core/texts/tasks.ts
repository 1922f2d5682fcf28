export const tasksTexts = {};
