/**
 * Returns null without reading or changing any state.
 */
export function ToastsSection() {
  return null;
}
