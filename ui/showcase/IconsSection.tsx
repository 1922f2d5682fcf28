/**
 * Has no output: null is all that it returns.
 */
export function IconsSection() {
  return null;
}
