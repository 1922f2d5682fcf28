/**
 * Yields null, and so adds nothing to the screen.
 */
export function MediaSection() {
  return null;
}
