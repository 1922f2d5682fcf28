/**
 * Contributes no elements, because its result is null.
 */
export function SelectorsSection() {
  return null;
}
