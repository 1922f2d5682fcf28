/** In letters: what payers see of a business or a link has no more room. The server takes no more either. */
export const LONGEST_TITLE = 30;
export const LONGEST_DESCRIPTION = 120;
