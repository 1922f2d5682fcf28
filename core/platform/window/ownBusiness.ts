/** On a phone the app has one window, so the stores already keep its business. */
export const readOwnBusiness = (): string | null => null;
export const keepOwnBusiness = (_id: string): void => undefined;
