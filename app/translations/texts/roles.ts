export const rolesTexts = {};
