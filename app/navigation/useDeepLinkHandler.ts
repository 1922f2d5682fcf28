import { useContext, useEffect } from 'react';
import type { NavigationContainerRef } from '@react-navigation/native';
import { openKeyValueStore } from '@/core/platform/keyValueStore';
import { getLaunchLink, onLink } from '@/core/platform/links';
import { AuthContext } from '@/session/AuthContext';

const QR_LOGIN_LINK = 'ir.pelora.app://banking/qr-login';
const handledLinks = openKeyValueStore('pelora-handled-links');

/** The two parameters of a QR-login link; undefined for any other link, or without one of them. */
function readQrLoginLink(link: string): { sessionId: string; signature: string } | undefined {
  if (!link.includes(QR_LOGIN_LINK)) return undefined;
  try {
    const pairs = (link.split('?')[1] ?? '')
      .split('#')[0]
      .split('&')
      .map((pair) => {
        const [name, ...value] = pair.split('=');
        // Not URLSearchParams: it turns the "+" of a signature into a blank.
        return [name, decodeURIComponent(value.join('='))];
      });
    const { sessionId, signature } = Object.fromEntries(pairs) as Record<string, string>;
    return sessionId && signature ? { sessionId, signature } : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Opens the approval of a web sign-in for a link that is scanned or tapped while the user is signed in. The link that
 * started the app waits until the user is past every gate.
 */
export function useDeepLinkHandler(container: NavigationContainerRef<ReactNavigation.RootParamList>) {
  const { isLoggedIn } = useContext(AuthContext);
  useEffect(() => {
    const open = (link: string) => {
      const parameters = readQrLoginLink(link);
      const canOpen = container.isReady() && container.getRootState()?.routeNames.includes('QRLoginScreen');
      if (!parameters || !isLoggedIn || !canOpen) return false;
      container.navigate('QRLoginScreen', parameters);
      return true;
    };
    let launchLink: string | null = null;
    // The platform keeps the launching link over sign-outs and restarts: each approval is opened once only.
    const openLaunchLink = () => {
      const sessionId = launchLink && readQrLoginLink(launchLink)?.sessionId;
      if (!launchLink || !sessionId || handledLinks.get('sessionId') === sessionId || !open(launchLink)) return;
      launchLink = null;
      handledLinks.set('sessionId', sessionId);
    };
    void getLaunchLink()
      .then((link) => {
        launchLink = link;
        openLaunchLink();
      })
      .catch(() => undefined);
    // The main stack arrives some time after the sign-in.
    const stopWaiting = container.addListener('state', openLaunchLink);
    const stopLinks = onLink(open);
    return () => {
      stopWaiting();
      stopLinks();
    };
  }, [isLoggedIn, container]);
}
