export const estimatesTexts = {};
