import { useEffect, useRef, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import {
  Platform,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppText } from '@/ui/text/AppText';

export interface StripTab<Name extends string = string> {
  name: Name;
  /** Already translated. */
  label: string;
  /** Stands before the label, such as a warning. */
  mark?: ReactNode;
}

export interface TabStripLook {
  tabBarStyle?: StyleProp<ViewStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  activeColor?: string;
  inactiveColor?: string;
  /** Where there are more than three tabs, which then scroll. */
  minTabWidth?: number;
  /** Up to three tabs are as wide as their names ask for, where one of them is long. */
  fitsNames?: boolean;
}

interface TabStripProps<Name extends string> extends TabStripLook {
  tabs: readonly StripTab<Name>[];
  activeName: Name | undefined;
  /** Called for another tab than the active one. */
  onSelect: (name: Name) => void;
  /** The strip has been drawn anew in the tab that was just chosen and must take the browser's focus again. */
  takesFocus?: boolean;
}

/** The names of a few pages, one of which is in view. Up to three share the width, more than that can be scrolled. */
export const TabStrip = observer(function TabStrip<Name extends string>({
  tabs,
  activeName,
  onSelect,
  takesFocus = false,
  tabBarStyle,
  indicatorStyle,
  labelStyle,
  activeColor,
  inactiveColor,
  minTabWidth = 80,
  fitsNames = false,
}: TabStripProps<Name>) {
  const { border, major, minor, neutralDarker, primary } = preferencesStore.NEWCOLORS;
  const activeTab = useRef<View>(null);
  useEffect(() => {
    if (takesFocus && Platform.OS === 'web') activeTab.current?.focus();
  }, [takesFocus]);
  const shownName = useRef(activeName);
  useEffect(() => {
    if (shownName.current === activeName) return;
    shownName.current = activeName;
    // The active tab's name is wider, and may reach over the edge.
    const tab = activeTab.current as unknown as HTMLElement | null;
    if (Platform.OS === 'web') tab?.scrollIntoView?.({ block: 'nearest', inline: 'nearest' });
  }, [activeName]);
  const areFew = tabs.length <= 3;
  const width: ViewStyle = areFew
    ? { flexGrow: 1, flexShrink: 1, flexBasis: fitsNames ? 'auto' : 0 }
    : { flexGrow: 1, minWidth: minTabWidth };
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[{ flexGrow: 0, flexShrink: 0, backgroundColor: major }, tabBarStyle]}
      contentContainerStyle={areFew ? { width: '100%' } : { flexGrow: 1 }}
    >
      <View accessibilityRole="tablist" style={{ flexGrow: 1, flexShrink: areFew ? 1 : 0, flexDirection: 'row' }}>
        {tabs.map(({ name, label, mark }) => {
          const isActive = name === activeName;
          const line = [styles.line, { backgroundColor: isActive ? primary : border }, isActive && indicatorStyle];
          return (
            <Pressable
              key={name}
              ref={isActive ? activeTab : undefined}
              accessibilityRole="tab"
              aria-selected={isActive}
              onPress={() => {
                if (!isActive) onSelect(name);
              }}
              style={[styles.tab, width]}
            >
              {mark}
              <AppText
                numberOfLines={areFew ? 2 : 1}
                style={{
                  flexShrink: 1,
                  fontSize: 14,
                  fontWeight: isActive ? '700' : '500',
                  textAlign: 'center',
                  color: isActive ? (activeColor ?? minor) : (inactiveColor ?? neutralDarker),
                  ...StyleSheet.flatten(labelStyle),
                }}
              >
                {label}
              </AppText>
              <View style={line} />
            </Pressable>
          );
        })}
      </View>
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  tab: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 8,
  },
  line: { position: 'absolute', bottom: 0, start: 0, end: 0, height: 2 },
});
