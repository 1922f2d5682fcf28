/**
 * Draws nothing: the component returns null and keeps no state.
 */
export function AmountsSection() {
  return null;
}
