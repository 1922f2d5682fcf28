import { useImperativeHandle, useRef, type Ref } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import { isWebAddress, openAddress } from './openAddress';

export interface WebPageHandle {
  /** Runs a script in the page. Answers false where a browser doesn't allow it: in pages of another origin. */
  inject(script: string): boolean;
  /** Runs a script in the page. Returns false where a browser forbids it: in pages of another origin. */
  post(message: string): void;
}

export interface WebPageProps {
  /** The page's address; only http and https are loaded. */
  url?: string;
  /** Sent as the page's referrer, without which some video players refuse to play. Browsers send the app's own address. */
  referer?: string;
  /** A document that the app has written itself, in place of an address. */
  html?: string;
  /** What a screen reader calls the page. */
  label: string;
  style?: StyleProp<ViewStyle>;
  /** Runs in every page that has finished loading. */
  script?: string;
  /** Runs before the page's own scripts. A browser has no such moment in a page of another origin. */
  firstScript?: string;
  onMessage?: (message: string) => void;
  /** `isScripted` is false where the page could not be given its script. */
  onLoadEnd?: (isScripted: boolean) => void;
  /**
   * The page could not be loaded, or its server answered with an error. A browser doesn't report such errors, so there
   * the app first requests the address itself, and shows no page if that fails.
   */
  onLoadError?: (description: string) => void;
  /** Loads afresh, without the cache. */
  isUncached?: boolean;
  /** Pages of other origins open in the system's browser. */
  staysOnOrigin?: boolean;
  scrollEnabled?: boolean;
  /** Lays the page out for a larger screen and shows it at this share of its size. It can't be zoomed then. */
  scale?: number;
  /** The width that the page's own viewport names. A narrower screen shows it whole, and it can be zoomed. */
  pageWidth?: number;
  /** The page plays voice messages by itself, may ask for the microphone, and its scripts open windows. */
  isChat?: boolean;
  /** Writes the document that a browser prints on Ctrl+P, in place of the screen. The app's own is printed as it is. */
  writePaper?: () => Promise<string | undefined>;
  ref?: Ref<WebPageHandle>;
}

/** Shows the whole page smaller, and keeps the user from zooming. */
const shrink = (scale: number) => `
  var viewport = document.createElement('meta');
  viewport.name = 'viewport';
  viewport.content = 'width=device-width, initial-scale=${scale}, maximum-scale=${scale}, user-scalable=0';
  document.head.append(viewport);
`;

const originOf = (address: string) => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase();

/** A page of the web, or a document of the app's own, inside the app. */
export function WebPage({
  url = '',
  referer,
  html,
  label,
  style,
  scale,
  script = scale ? shrink(scale) : undefined,
  firstScript,
  onMessage,
  onLoadEnd,
  onLoadError,
  isUncached,
  staysOnOrigin,
  scrollEnabled,
  isChat,
  ref,
}: WebPageProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    inject: (text) => {
      view.current?.injectJavaScript(`${text}\ntrue;`);
      return true;
    },
    post: (message) => view.current?.injectJavaScript(`window.postMessage(${JSON.stringify(message)}, '*');\ntrue;`),
  }));

  if (html === undefined && !isWebAddress(url)) return <View style={style} />;

  /**
   * The page may lead only to other web pages. Links that leave its origin, or the app's own document, open outside the
   * app.
   */
  const mayFollow = (target: string) => {
    if (!isWebAddress(target)) return target === 'about:blank';
    if (html === undefined && (!staysOnOrigin || originOf(target) === originOf(url))) return true;
    void openAddress(target);
    return false;
  };
  return (
    <WebView
      ref={view}
      source={html === undefined ? { uri: url, headers: referer ? { Referer: referer } : undefined } : { html }}
      accessibilityLabel={label}
      style={style}
      // Lets any address reach the check below, as the library would otherwise open unknown ones in the system.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={(request) => mayFollow(request.url)}
      onOpenWindow={({ nativeEvent }) => {
        if (isWebAddress(nativeEvent.targetUrl)) void openAddress(nativeEvent.targetUrl);
      }}
      injectedJavaScript={script && `${script}\ntrue;`}
      injectedJavaScriptBeforeContentLoaded={firstScript && `${firstScript}\ntrue;`}
      mediaPlaybackRequiresUserAction={!isChat}
      javaScriptCanOpenWindowsAutomatically={isChat}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      onLoadEnd={() => onLoadEnd?.(true)}
      onError={({ nativeEvent }) => onLoadError?.(nativeEvent.description)}
      onHttpError={({ nativeEvent }) => onLoadError?.(`HTTP ${nativeEvent.statusCode}`)}
      cacheEnabled={!isUncached}
      scrollEnabled={scrollEnabled}
      allowsFullscreenVideo
    />
  );
}
