import { useEffect, useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { RetriedWebPage } from './RetriedWebPage';

/**
 * Fits a page of the product's website into the app: hides what is only for browsers, closes the gap above what is only
 * for the app, and tells the app when the page is ready. The class names are the website's.
 */
export const IN_APP_CLEANUP_SCRIPT = `
  document.querySelectorAll('.should-hide-in-app').forEach(function (element) {
    element.style.setProperty('display', 'none', 'important');
  });
  document.querySelectorAll('.e-con-inner').forEach(function (element) {
    if (element.querySelector('.should-show-in-app')) element.style.setProperty('padding-top', '0', 'important');
  });
  window.ReactNativeWebView.postMessage('Timeout fired');
`;

interface InAppWebPageProps {
  url: string;
  /** What a screen reader calls the page. */
  label: string;
  /** The page's height once it is ready; it fills its place without one. */
  height?: DimensionValue;
  isUncached?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A page of the website that stays behind a skeleton until it has been fitted into the app. */
export const InAppWebPage = observer(function InAppWebPage({
  url,
  label,
  height = '100%',
  isUncached,
  style,
}: InAppWebPageProps) {
  const { NEWCOLORS } = preferencesStore;
  const [isReady, setIsReady] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const reveal = () => {
    timer.current ??= setTimeout(() => setIsReady(true), 100);
  };
  return (
    <View style={[{ flex: 1 }, style]}>
      {isReady ? null : (
        <View style={{ padding: 16, gap: 20 }}>
          <Skeleton width="50%" height={20} />
          {[1, 2, 3, 4].map((bar) => (
            <Skeleton key={bar} width="100%" height={16} />
          ))}
        </View>
      )}
      <View style={{ height: isReady ? height : '0%', overflow: 'hidden', backgroundColor: NEWCOLORS.neutralBody }}>
        <RetriedWebPage
          url={url}
          label={label}
          script={IN_APP_CLEANUP_SCRIPT}
          isUncached={isUncached}
          onMessage={reveal}
          // A browser doesn't let the app fit in a page of another origin: it is shown as it is.
          onLoadEnd={(isScripted) => {
            if (!isScripted) reveal();
          }}
          onLoadError={reveal}
          style={{ flex: 1 }}
        />
      </View>
    </View>
  );
});
