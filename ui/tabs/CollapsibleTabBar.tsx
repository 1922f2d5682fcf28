/*
 * Draws a row of equally wide tabs and marks the active one with a bolder label, another colour
 * and a line along its lower edge. The bar doesn't remember which tab is active: a press goes out
 * through `onSelect`, and the mark moves once the caller passes a new `activeName`.
 */
import { useEffect, useRef } from 'react';
import { observer } from 'mobx-react-lite';
import { Platform, Pressable, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppText } from '@/ui/text/AppText';

/**
 * The looks that a caller may change. What is left out falls back to the theme's colours and the
 * built-in styles.
 */
export interface CollapsibleTabBarLook {
  tabBarStyle?: StyleProp<ViewStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  activeColor?: string;
  inactiveColor?: string;
}

interface CollapsibleTabBarProps extends CollapsibleTabBarLook {
  /**
   * Names must be unique, as they are the React keys and decide which tab is active.
   */
  tabs: { name: string; label: string }[];
  activeName: string;
  onSelect: (name: string) => void;
  /** The bar has been drawn anew in the tab that was just chosen and must take the browser's focus again. */
  takesFocus: boolean;
}

/**
 * `observer` redraws the bar when the colours that it reads from the store change.
 */
export const CollapsibleTabBar = observer(function CollapsibleTabBar({
  tabs,
  activeName,
  onSelect,
  takesFocus,
  tabBarStyle,
  indicatorStyle,
  labelStyle,
  activeColor,
  inactiveColor,
}: CollapsibleTabBarProps) {
  const { NEWCOLORS } = preferencesStore;
  // Only the active tab is given this ref, so it is null when `activeName` matches no tab.
  const activeTab = useRef<View>(null);
  // Runs after mounting and when `takesFocus` changes, not on each change of tab. By then the ref
  // already points to the active tab.
  useEffect(() => {
    if (takesFocus && Platform.OS === 'web') activeTab.current?.focus();
  }, [takesFocus]);
  return (
    <View accessibilityRole="tablist" style={[{ flexDirection: 'row', backgroundColor: NEWCOLORS.major }, tabBarStyle]}>
      {tabs.map(({ name, label }) => {
        const isActive = name === activeName;
        // The caller's colour comes first, then the theme's. A `color` in `labelStyle` beats both,
        // as that style is spread last, and then active and inactive labels share it.
        const color = isActive ? (activeColor ?? NEWCOLORS.minor) : (inactiveColor ?? NEWCOLORS.neutralDarker);
        return (
          <Pressable
            key={name}
            ref={isActive ? activeTab : undefined}
            accessibilityRole="tab"
            aria-selected={isActive}
            onPress={() => onSelect(name)}
            style={{ flex: 1, minHeight: 48, justifyContent: 'center', paddingHorizontal: 4 }}
          >
            <AppText
              numberOfLines={2}
              style={{
                fontSize: 14,
                fontWeight: isActive ? '700' : '500',
                textAlign: 'center',
                color,
                ...StyleSheet.flatten(labelStyle),
              }}
            >
              {label}
            </AppText>
            {isActive ? (
              <View
                style={[
                  { position: 'absolute', bottom: 0, start: 0, end: 0, height: 2, backgroundColor: NEWCOLORS.primary },
                  indicatorStyle,
                ]}
              />
            ) : null}
          </Pressable>
        );
      })}
    </View>
  );
});
