export function ButtonsSection() {
  return null;
}
