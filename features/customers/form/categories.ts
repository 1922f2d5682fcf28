/** The `customerCategory` of the business's own people. */
export const internalCategories: readonly string[] = ['EMPLOYEE', 'PARTNER', 'INVESTOR', 'OTHER'];

/** Of a customer, or of somebody to talk to there. */
export const salutations: readonly string[] = ['MR', 'MS', 'RATHER_NOT_SAY'];
