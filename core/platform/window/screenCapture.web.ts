// A page cannot keep the browser from taking pictures of it.
export const allowScreenCapture = async (): Promise<void> => {};
export const preventScreenCapture = async (): Promise<void> => {};
