export const sayadTexts = {};
