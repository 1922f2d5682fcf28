import { restartApp } from './window/restart';

/** A browser gets the newest version with the page. */
export const updateApp = (): void => restartApp();
