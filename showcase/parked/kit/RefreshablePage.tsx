import { observer } from 'mobx-react-lite';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from '@/core/platform/window/keyboard';
import { preferencesStore } from '@/core/stores/preferences';
import { RefreshControl } from '@/ui/lists/RefreshControl';
import { useRefresh } from '@/ui/lists/useRefresh';
import { scrollsBehindTabBar } from '@/ui/look/layout';
import type { GradientScrollPageProps } from '@/ui/pages/frames/GradientScrollPage';
import { HeaderNoTab, type HeaderProps } from '@/ui/pages/frames/HeaderNoTab';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';

interface RefreshablePageProps
  extends
    Omit<GradientScrollPageProps, 'sideMenu'>,
    Pick<HeaderProps, 'title' | 'hasSecondBtn' | 'secondBtnIcon' | 'secondBtnPress'> {
  /** The ground, from top to bottom. */
  colors?: readonly [string, string];
}

const TAB_BAR_ROOM = 60;

/** A page on a soft ground that can be reloaded, with a header that scrolls along. */
export const RefreshablePage = observer(function RefreshablePage({
  colors,
  children,
  style,
  marginBottom = 0,
  hasTabs,
  hasPTR,
  handleRefresh,
  nokeyboard,
  ...header
}: RefreshablePageProps) {
  const { backgroundBottom, backgroundTop, primary } = preferencesStore.NEWCOLORS;
  const refresh = useRefresh(handleRefresh);
  return (
    <ScreenFrame>
      <LinearGradient colors={colors ?? [backgroundBottom, backgroundTop]} style={StyleSheet.absoluteFill} />
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps={nokeyboard ? 'always' : 'handled'}
        style={hasTabs && scrollsBehindTabBar}
        contentContainerStyle={{ paddingBottom: marginBottom + (hasTabs ? TAB_BAR_ROOM : 0) }}
        refreshControl={hasPTR ? <RefreshControl {...refresh} tintColor={primary} /> : undefined}
      >
        {header.navigation && header.title ? <HeaderNoTab {...header} /> : null}
        <View style={style}>{children}</View>
      </KeyboardAwareScrollView>
    </ScreenFrame>
  );
});
