export const treasuryTexts = {};
