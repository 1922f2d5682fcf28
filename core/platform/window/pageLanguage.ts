/** Tells a browser which language the page speaks; Android asks nobody. */
export function setPageLanguage(_language: string): void {}
