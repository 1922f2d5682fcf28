/** An installed app has no tab that could be closed. Returns a function that takes the question back. */
export const askBeforeTabCloses = (): (() => void) => () => undefined;
