let leadToPage = (): void => undefined;

/**
 * Remembers which element has the keyboard's focus before something covers the page, and returns a function that gives
 * the focus back: else Tab would begin at the top of the page again. Not needed after a touch or a mouse click, nor for
 * fields, which would open a phone's keyboard.
 */
export function noteFocus(): () => void {
  const place = document.activeElement;
  // Windows lie outside `#root`. One that is opened from a menu gives the focus back to where the menu was opened.
  if (!(place instanceof HTMLElement) || !place.closest('#root')) return leadToPage;
  const isPlace = place.matches(':focus-visible:not(input, textarea)');
  leadToPage = () => {
    if (isPlace && document.activeElement === document.body) place.focus({ preventScroll: true });
  };
  return leadToPage;
}
