const mark = { isPelora: true };

/** An open window takes the back button as it takes the Escape key. Tells whether there was one. */
function closeWindow(): boolean {
  const isOpen = document.querySelector('[aria-modal=true]') !== null;
  if (isOpen) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  return isOpen;
}

/**
 * Lets the browser's back button go one screen back instead of leaving the app: one entry of our own lies on top of
 * the page's history, and is laid again each time it is used up. `goBack` tells whether there was a screen to go to.
 */
export function followBrowserBack(goBack: () => boolean): () => void {
  const layEntry = () => window.history.pushState(mark, '');
  const isLaid = (window.history.state as typeof mark | null)?.isPelora;
  if (!isLaid) layEntry();
  const follow = () => {
    if (closeWindow() || goBack()) layEntry();
    else window.history.back();
  };
  window.addEventListener('popstate', follow);
  return () => window.removeEventListener('popstate', follow);
}
