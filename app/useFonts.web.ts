import { useEffect, useState } from 'react';

/** The page itself names the font files, so that they load beside the scripts. */
const families = ['iranSans400', 'iranSans500', 'iranSans700', 'iranSans900'];

/** True once the fonts have loaded, or failed to: texts then fall back to the platform's font. */
export function useFonts(): boolean {
  const [hasLoaded, setHasLoaded] = useState(false);
  useEffect(() => {
    void Promise.allSettled(families.map((family) => document.fonts.load(`16px ${family}`, 'پلورا 1'))).finally(() =>
      setHasLoaded(true),
    );
  }, []);
  return hasLoaded;
}
