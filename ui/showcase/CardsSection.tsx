/**
 * Returns null, so it takes up no room where it is placed.
 */
export function CardsSection() {
  return null;
}
