/** Android has no key that leads past what covers a window but "back", which the window itself refuses. */
export const holdKeys = () => () => undefined;
