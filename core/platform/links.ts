import * as Linking from 'expo-linking';

/** The link that launched the app, if one did. */
export const getLaunchLink = (): Promise<string | null> => Linking.getInitialURL();

/** Calls back for every link that arrives later. Returns a function that stops it. */
export function onLink(callback: (link: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => callback(url));
  return () => subscription.remove();
}
