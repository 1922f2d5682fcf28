import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { ScrollView, View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { RefreshControl } from '@/ui/lists/RefreshControl';
import { useRefresh } from '@/ui/lists/useRefresh';
import { GradientBackground } from '@/ui/look/GradientBackground';
import { scrollsBehindTabBar } from '@/ui/look/layout';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

export interface GradientScrollPageProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Space kept free below the content. */
  marginBottom?: number;
  /** Keeps the room of the tab bar free as well. */
  hasTabs?: boolean;
  hasPTR?: boolean;
  handleRefresh?: () => unknown;
  /** The page has no fields: no tap on it closes the keyboard. */
  nokeyboard?: boolean;
  navigation?: AppNavigation;
  sideMenu?: boolean;
}

const TAB_BAR_ROOM = 80;

/** One raised card on the soft ground, scrolling inside a frame. */
export const GradientScrollPage = observer(function GradientScrollPage({
  children,
  style,
  marginBottom = 0,
  hasTabs,
  hasPTR,
  handleRefresh,
  nokeyboard,
}: GradientScrollPageProps) {
  const { NEWCOLORS } = preferencesStore;
  const refresh = useRefresh(handleRefresh);
  return (
    <View style={{ flex: 1 }}>
      <GradientBackground />
      <ScrollView
        keyboardShouldPersistTaps={nokeyboard ? 'always' : 'handled'}
        style={hasTabs && scrollsBehindTabBar}
        contentContainerStyle={{ flexGrow: 1, padding: 16 }}
        refreshControl={hasPTR ? <RefreshControl {...refresh} /> : undefined}
      >
        <View
          style={[
            {
              flexGrow: 1,
              padding: 16,
              borderRadius: 10,
              backgroundColor: NEWCOLORS.major,
              boxShadow: `0 1px 3px ${NEWCOLORS.minor}33`,
            },
            style,
          ]}
        >
          {children}
        </View>
        <View style={{ height: marginBottom + (hasTabs ? TAB_BAR_ROOM : 0) }} />
      </ScrollView>
    </View>
  );
});
