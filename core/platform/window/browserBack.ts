/** Android has a back action of its own, which the navigation hears. Returns a function that stops it. */
export function followBrowserBack(_goBack: () => boolean): () => void {
  return () => undefined;
}
