export function ModalsSection() {
  return null;
}
