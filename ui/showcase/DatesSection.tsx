export function DatesSection() {
  return null;
}
