/** Texts of the form that adds and changes people, and of the sheets that other areas create them with. */
export const customerFormTexts = {};
