import { useEffect, useImperativeHandle, useRef, useState, type CSSProperties } from 'react';
import { View } from 'react-native';
import { useLatestCallback } from '@/core/useLatestCallback';
import { isWebAddress } from './openAddress';
import { answerPrintKey, printAlone, usePrintKey } from './window/printKey.web';
import type { WebPageProps } from './WebPage';

/** The name under which pages know the app that shows them. */
interface PageWindow extends Window {
  ReactNativeWebView?: { postMessage(message: string): void };
}

/** Runs a script in the framed page. Fails in pages of another origin, which a browser keeps closed. */
function runScript(frame: HTMLIFrameElement, script: string, onMessage: (message: string) => void): boolean {
  try {
    const page = frame.contentWindow as PageWindow;
    page.ReactNativeWebView = { postMessage: onMessage };
    const element = page.document.createElement('script');
    element.textContent = script;
    page.document.documentElement.append(element);
    return true;
  } catch {
    return false;
  }
}

/**
 * Why a page can't be loaded, if so. Where the server doesn't let the app read its answers, any answer counts as
 * success.
 */
async function findFault(url: string, signal: AbortSignal): Promise<string | undefined> {
  try {
    const { ok, status, body } = await fetch(url, { signal, cache: 'no-store' });
    void body?.cancel();
    return ok ? undefined : `HTTP ${status}`;
  } catch {
    return fetch(url, { signal, cache: 'no-store', mode: 'no-cors' }).then(
      () => undefined,
      (error: unknown) => String(error),
    );
  }
}

/** The address, once it is known to load. Without `onLoadError` nobody would hear of a failure, so it isn't checked. */
function useSoundAddress(url: string, onLoadError: WebPageProps['onLoadError']): string | undefined {
  const isAsked = onLoadError !== undefined && isWebAddress(url);
  const [sound, setSound] = useState<string>();
  const fail = useLatestCallback((fault: string) => onLoadError?.(fault));
  useEffect(() => {
    if (!isAsked) return undefined;
    const cancellation = new AbortController();
    void findFault(url, cancellation.signal).then((fault) => {
      if (cancellation.signal.aborted) return;
      if (fault) fail(fault);
      else setSound(url);
    });
    return () => cancellation.abort();
  }, [url, isAsked, fail]);
  return isAsked ? sound : url;
}

/** No script reaches into a page of another origin, so its frame is drawn larger and shrunk as a whole. */
const shrunk = (scale: number): CSSProperties => ({
  position: 'absolute',
  inset: '0 auto auto 0',
  width: `${100 / scale}%`,
  height: `${100 / scale}%`,
  transform: `scale(${scale})`,
  transformOrigin: '0 0',
});

const PAGE_RIGHTS =
  'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox allow-modals allow-downloads';

/** A document of the app's own has no scripts, so that the app may open it, to answer its keys. */
const DOCUMENT_RIGHTS = 'allow-same-origin allow-modals allow-popups allow-popups-to-escape-sandbox';

/** No page may navigate the app's own window. */
function sandboxFor(url: string, html: string | undefined): string | undefined {
  if (html !== undefined) return DOCUMENT_RIGHTS;
  return new URL(url).origin === window.location.origin ? undefined : `${PAGE_RIGHTS} allow-same-origin`;
}

export function WebPage({
  url = '',
  html,
  label,
  style,
  script = '',
  onMessage,
  onLoadEnd,
  onLoadError,
  scrollEnabled = true,
  scale,
  pageWidth = 0,
  isChat,
  writePaper,
  ref,
}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [width, setWidth] = useState(pageWidth);
  const shownScale = width < pageWidth ? width / pageWidth : scale;
  const address = useSoundAddress(url, onLoadError);
  const receive = useLatestCallback((message: string) => onMessage?.(message));
  useEffect(() => {
    const listen = (event: MessageEvent) => {
      if (event.source && event.source === frame.current?.contentWindow) receive(String(event.data));
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [receive]);
  useImperativeHandle(ref, () => ({
    inject: (text) => frame.current !== null && runScript(frame.current, text, receive),
    post: (message) =>
      frame.current?.contentWindow?.postMessage(message, html === undefined ? new URL(url).origin : '*'),
  }));

  const printDocument = () => frame.current?.contentWindow?.print();
  const printPage = writePaper && (() => void writePaper().then((srcdoc) => srcdoc && printAlone({ srcdoc })));
  usePrintKey(frame, html === undefined ? printPage : printDocument);

  if (html === undefined && (!isWebAddress(url) || address !== url)) return <View style={style} />;
  return (
    <View
      style={[{ flex: 1, overflow: 'hidden' }, style]}
      onLayout={pageWidth ? ({ nativeEvent }) => setWidth(nativeEvent.layout.width) : undefined}
    >
      <iframe
        // Another document in the same frame would be one more page to go back through.
        key={html ?? url}
        ref={frame}
        title={label}
        {...(html === undefined ? { src: url } : { srcDoc: html })}
        sandbox={sandboxFor(url, html)}
        allow={`fullscreen; encrypted-media; picture-in-picture${isChat ? '; microphone; autoplay' : ''}`}
        referrerPolicy="strict-origin-when-cross-origin"
        scrolling={scrollEnabled ? 'auto' : 'no'}
        onLoad={({ currentTarget }) => {
          if (html !== undefined) currentTarget.contentWindow?.addEventListener('keydown', answerPrintKey);
          onLoadEnd?.(html !== undefined || runScript(currentTarget, script, receive));
        }}
        style={{ flex: 1, width: '100%', border: 0, backgroundColor: 'white', ...(shownScale && shrunk(shownScale)) }}
      />
    </View>
  );
}
