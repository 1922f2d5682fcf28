let leadToPage = (): void => undefined;

/**
 * Where the keyboard is on a page that is about to be covered. Returns what leads it back there: it would begin at the top
 * again, however far down a list it had come. Who uses a finger or a mouse needs no such place, and a field would open the
 * keyboard of a phone.
 */
export function noteFocus(): () => void {
  const place = document.activeElement;
  // Windows lie beside the page. What a menu opens stays when the menu goes, and leads back to where that was opened.
  if (!(place instanceof HTMLElement) || !place.closest('#root')) return leadToPage;
  const isPlace = place.matches(':focus-visible:not(input, textarea)');
  leadToPage = () => {
    if (isPlace && document.activeElement === document.body) place.focus({ preventScroll: true });
  };
  return leadToPage;
}
