/*
 * Frames a page's content with two gradients from the preferences store: one behind the whole
 * page, the other in a rounded panel that holds the children. The remaining props, the title among
 * them, go on to the refreshable page.
 */
import { observer } from 'mobx-react-lite';
import { LinearGradient } from 'expo-linear-gradient';
import { preferencesStore } from '@/core/stores/preferences';
import type { GradientScrollPageProps } from '@/ui/pages/frames/GradientScrollPage';
import { RefreshablePage } from './RefreshablePage';

interface GradientPageLayoutProps extends Omit<GradientScrollPageProps, 'sideMenu'> {
  title?: string;
}

/** A tinted panel on a soft ground, with a header that scrolls along. */
export const GradientPageLayout = observer(function GradientPageLayout({
  children,
  style,
  ...page
}: GradientPageLayoutProps) {
  // The caller's style lands on the inner panel after its padding and can override it; the margin
  // around the panel is fixed.
  const { backgroundBottom, backgroundTop, cardBackgroundBottom, cardBackgroundTop } = preferencesStore.NEWCOLORS;
  return (
    <RefreshablePage
      {...page}
      colors={[backgroundTop, backgroundBottom]}
      style={{ margin: 16, borderRadius: 5, overflow: 'hidden' }}
    >
      <LinearGradient colors={[cardBackgroundTop, cardBackgroundBottom]} style={[{ padding: 16 }, style]}>
        {children}
      </LinearGradient>
    </RefreshablePage>
  );
});
