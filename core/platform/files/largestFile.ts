/** In megabytes: the largest file that the server takes. */
export const LARGEST_FILE = 20;

export const isTooLarge = (bytes: number): boolean => bytes > LARGEST_FILE * 1024 * 1024;
