import { useEffect, useState } from 'react';

const TYPING_PAUSE_MS = 700;

/**
 * The search of a list: what stands in its box, and the term to ask the server for, which follows once the user pauses.
 * A term shorter than `minLength` is none.
 */
export function useListSearch(minLength = 1) {
  const [isOpen, setIsOpen] = useState(false);
  const [text, setText] = useState('');
  const [term, setTerm] = useState('');
  const typed = text.trim();
  const wanted = typed.length < minLength ? '' : typed;

  useEffect(() => {
    // An emptied box shows the whole list at once.
    const timer = setTimeout(() => setTerm(wanted), wanted ? TYPING_PAUSE_MS : 0);
    return () => clearTimeout(timer);
  }, [wanted]);

  return {
    isOpen,
    open: () => setIsOpen(true),
    /** Empties the box and hides it. */
    close: () => {
      setText('');
      setTerm('');
      setIsOpen(false);
    },
    text,
    setText,
    /** The list at hand doesn't answer yet to what stands in the box. */
    isTyping: wanted !== '' && wanted !== term,
    /** Asks at once, for the search key of the keyboard. */
    submit: () => setTerm(wanted),
    term,
  };
}

export type ListSearch = ReturnType<typeof useListSearch>;
