/** Keeps the keyboard from what lies below a cover, until the result is called. The browser keeps its own shortcuts. */
export function holdKeys(): () => void {
  const drop = (event: KeyboardEvent) => {
    if (event.ctrlKey || event.altKey || event.metaKey || /^F\d/.test(event.key)) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  window.addEventListener('keydown', drop, true);
  return () => window.removeEventListener('keydown', drop, true);
}
