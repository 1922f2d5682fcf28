import { useEffect, type RefObject } from 'react';

/**
 * Selects a browser's input when it takes the focus, so that typing writes over its text. A press places the caret
 * after it has given the focus, so the selection is made once more then. Whoever types sooner still writes over the old
 * text, and never over what has just been typed.
 */
export function useSelectOnFocus(input: RefObject<unknown>, isWanted: boolean | undefined) {
  useEffect(() => {
    if (!isWanted) return undefined;
    const node = input.current as HTMLInputElement;
    let afterPress: ReturnType<typeof setTimeout> | undefined;
    // A window that hasn't quite gone takes the focus back at once. Selecting would fetch it again, and so on for ever.
    const selectText = () => {
      if (document.activeElement === node) node.select();
    };
    const select = () => {
      if (afterPress === undefined) return;
      clearTimeout(afterPress);
      afterPress = undefined;
      selectText();
    };
    const onFocus = () => {
      clearTimeout(afterPress);
      selectText();
      afterPress = setTimeout(select);
    };
    node.addEventListener('focus', onFocus);
    node.addEventListener('beforeinput', select);
    return () => {
      clearTimeout(afterPress);
      node.removeEventListener('focus', onFocus);
      node.removeEventListener('beforeinput', select);
    };
  }, [input, isWanted]);
}
