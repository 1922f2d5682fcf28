import { useEffect, useRef, useState, type RefObject } from 'react';

const DELETIONS: Record<string, number> = { deleteContentForward: 1, deleteContentBackward: -1 };

/** Puts the caret back behind the character that was typed, once the field shows what became of it. */
function keepCaret(node: HTMLInputElement, separator: string | undefined): void {
  const typed = node.value;
  const caret = node.selectionEnd;
  if (caret === null) return;
  const count = (text: string) => (separator ? text.replaceAll(separator, '') : text).length;
  const rest = count(typed.slice(caret));
  queueMicrotask(() => {
    if (node.value === typed) return;
    let position = node.value.length;
    while (position > 0 && count(node.value.slice(position)) < rest) position--;
    if (separator && node.value[position - 1] === separator) position--;
    node.setSelectionRange(position, position);
  });
}

/**
 * Typing into a browser's input that shows something else than was typed: Latin digits for Persian ones, or an amount
 * with its separators. The browser throws the caret to the end then, deletes separators that come back at once, and
 * gives an input method its text anew after each letter. So the caret is put back, a deletion passes over the
 * separator to what lies behind, and while a text is being put together the input shows it as it is.
 */
export function useTyping(input: RefObject<unknown>, value: string, separator?: string) {
  const isComposing = useRef(false);
  const [composed, setComposed] = useState<string>();
  useEffect(() => {
    const node = input.current as HTMLInputElement;
    const begin = () => {
      isComposing.current = true;
    };
    const end = () => {
      isComposing.current = false;
      setComposed(undefined);
      keepCaret(node, separator);
    };
    const passSeparator = ({ inputType }: InputEvent) => {
      const step = DELETIONS[inputType];
      const caret = node.selectionStart;
      if (!step || !separator || caret === null || caret !== node.selectionEnd) return;
      const next = step > 0 ? caret : caret - 1;
      if (node.value[next] === separator) node.setSelectionRange(caret + step, caret + step);
    };
    node.addEventListener('compositionstart', begin);
    node.addEventListener('compositionend', end);
    node.addEventListener('beforeinput', passSeparator);
    return () => {
      node.removeEventListener('compositionstart', begin);
      node.removeEventListener('compositionend', end);
      node.removeEventListener('beforeinput', passSeparator);
    };
  }, [input, separator]);

  const follow = (typed: string) => {
    if (isComposing.current) setComposed(typed);
    else keepCaret(input.current as HTMLInputElement, separator);
  };
  return { shown: composed ?? value, follow };
}
