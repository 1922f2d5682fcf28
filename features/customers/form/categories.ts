/** The `customerCategory` of the business's own people. */
export const internalCategories: readonly string[] = ['EMPLOYEE', 'PARTNER', 'INVESTOR', 'OTHER'];

/** What one of them is: an employee until somebody chooses. All others are customers. */
export const categoryOfColleague = (category?: string): string =>
  category && category !== 'CUSTOMER' ? category : 'EMPLOYEE';

/** Of a customer, or of somebody to talk to there. */
export const salutations: readonly string[] = ['MR', 'MS', 'RATHER_NOT_SAY'];
