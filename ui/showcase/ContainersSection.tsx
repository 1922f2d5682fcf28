/**
 * Renders no view at all; the result is null on each call.
 */
export function ContainersSection() {
  return null;
}
