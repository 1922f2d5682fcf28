import { Platform } from 'react-native';

const countCharacters = (text: string) => text.replaceAll(',', '').length;

/**
 * A browser throws the caret to the end when a field shows something else than was typed: Latin digits for Persian
 * ones, or an amount with its separators. This puts it back behind the character that was typed.
 */
export function keepCaret(input: unknown, typed: string): void {
  if (Platform.OS !== 'web') return;
  const node = input as HTMLInputElement | null;
  const caret = node?.selectionEnd;
  if (!node || typeof caret !== 'number') return;
  const rest = countCharacters(typed.slice(caret));
  queueMicrotask(() => {
    if (node.value === typed) return;
    let position = node.value.length;
    while (position > 0 && countCharacters(node.value.slice(position)) < rest) position--;
    // Behind a separator, the next backspace would take only that, and it would come back.
    while (node.value[position - 1] === ',') position--;
    node.setSelectionRange(position, position);
  });
}
