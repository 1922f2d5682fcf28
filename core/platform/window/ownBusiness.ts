/** An app on a phone has one window, and what its stores keep is that window's. */
export const readOwnBusiness = (): string | null => null;
export const keepOwnBusiness = (_id: string): void => undefined;
