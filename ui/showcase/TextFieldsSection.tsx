/**
 * Shows nothing; a caller gets null in place of elements.
 */
export function TextFieldsSection() {
  return null;
}
