export const getLaunchLink = async (): Promise<string | null> => window.location.href;

/** A browser opens each link as a page of its own. */
export const onLink = () => () => undefined;
