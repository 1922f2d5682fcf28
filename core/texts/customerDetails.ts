/** Texts of a person's page and of the customer club. */
export const customerDetailsTexts = {};
