/** An installed app has no tab that could be closed. Returns what ends the question. */
export const askBeforeTabCloses = (): (() => void) => () => undefined;
export const letTabClose = (): void => undefined;
