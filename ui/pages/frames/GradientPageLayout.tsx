/*
 * Lays out a scrolling page: a gradient fills the frame behind the scroll view, which holds the
 * optional header, the reload control and a rounded card with the children. One refresh object
 * from `useRefresh` serves both ways of reloading, and the platform decides which of them is
 * drawn.
 */
import { observer } from 'mobx-react-lite';
import { LinearGradient } from 'expo-linear-gradient';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { ReloadButton } from '@/ui/buttons/ReloadButton';
import { RefreshControl } from '@/ui/lists/RefreshControl';
import { useRefresh } from '@/ui/lists/useRefresh';
import { scrollsBehindTabBar } from '@/ui/look/layout';
import type { GradientScrollPageProps } from './GradientScrollPage';
import { HeaderNoTab } from './HeaderNoTab';
import { ScreenFrame } from './ScreenFrame';

interface GradientPageLayoutProps extends Omit<GradientScrollPageProps, 'sideMenu'> {
  /**
   * The header needs both this and `navigation`; an empty title counts as none.
   */
  title?: string;
}

/**
 * Added to `marginBottom` if `hasTabs` is set: a margin of 20 becomes 80.
 */
const TAB_BAR_ROOM = 60;
/**
 * With `hasPTR`, the web gets a button inside the page, other platforms the scroll view's refresh
 * control.
 */
const isWeb = Platform.OS === 'web';

/** A tinted panel on a soft ground, with a header that scrolls along. */
export const GradientPageLayout = observer(function GradientPageLayout({
  navigation,
  title,
  children,
  style,
  marginBottom = 0,
  hasTabs,
  hasPTR,
  handleRefresh,
  nokeyboard,
}: GradientPageLayoutProps) {
  const { NEWCOLORS } = preferencesStore;
  // Called even without `hasPTR`, as hooks must run in every render.
  const refresh = useRefresh(handleRefresh);
  return (
    <ScreenFrame>
      <LinearGradient colors={[NEWCOLORS.backgroundTop, NEWCOLORS.backgroundBottom]} style={StyleSheet.absoluteFill} />
      <ScrollView
        keyboardShouldPersistTaps={nokeyboard ? 'always' : 'handled'}
        style={hasTabs && scrollsBehindTabBar}
        contentContainerStyle={{ paddingBottom: marginBottom + (hasTabs ? TAB_BAR_ROOM : 0) }}
        refreshControl={hasPTR && !isWeb ? <RefreshControl {...refresh} /> : undefined}
      >
        {navigation && title ? <HeaderNoTab navigation={navigation} title={title} /> : null}
        {hasPTR && isWeb ? <ReloadButton {...refresh} /> : null}
        <View style={{ margin: 16, borderRadius: 5, overflow: 'hidden' }}>
          <LinearGradient
            colors={[NEWCOLORS.cardBackgroundTop, NEWCOLORS.cardBackgroundBottom]}
            style={[{ padding: 16 }, style]}
          >
            {children}
          </LinearGradient>
        </View>
      </ScrollView>
    </ScreenFrame>
  );
});
