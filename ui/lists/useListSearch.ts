import { useCallback, useEffect, useState } from 'react';

const TYPING_PAUSE_MS = 700;

/**
 * The search of a list: what stands in its box, and the term to ask the server for, which follows once the user pauses.
 * A term shorter than `minLength` is none.
 */
export function useListSearch(minLength = 1) {
  const [isOpen, setIsOpen] = useState(false);
  const [text, setText] = useState('');
  const [term, setTerm] = useState('');
  /** The text for which the list was last loaded. */
  const [settled, setSettled] = useState('');
  const typed = text.trim();
  const wanted = typed.length < minLength ? '' : typed;
  const ask = useCallback(() => {
    setSettled(wanted);
    setTerm(wanted);
  }, [wanted]);

  useEffect(() => {
    if (wanted === settled) return undefined;
    // An emptied box shows the whole list at once.
    const timer = setTimeout(ask, wanted ? TYPING_PAUSE_MS : 0);
    return () => clearTimeout(timer);
  }, [wanted, settled, ask]);

  const clear = () => {
    setText('');
    setSettled('');
    setTerm('');
  };
  return {
    isOpen,
    open: () => setIsOpen(true),
    /** Empties the box, and shows the whole list at once. */
    clear,
    /** Empties the box and hides it. */
    close: () => {
      clear();
      setIsOpen(false);
    },
    /** Shows the whole list and hides the box. Its text is still there when it opens again. */
    putAside: () => {
      setSettled(wanted);
      setTerm('');
      setIsOpen(false);
    },
    text,
    setText,
    /** The box holds something that can be searched for. */
    hasTerm: wanted !== '',
    /** The list doesn't show the result of the current text yet. */
    isTyping: wanted !== '' && wanted !== settled,
    /** Asks at once, for the search key of the keyboard. */
    submit: ask,
    term,
  };
}

export type ListSearch = ReturnType<typeof useListSearch>;
