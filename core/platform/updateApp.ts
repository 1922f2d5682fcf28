import { openStorePage } from './storePage';

/** Leads to where the newest version is. */
export const updateApp = (): void => openStorePage();
