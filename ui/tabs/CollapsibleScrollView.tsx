import { useImperativeHandle, useLayoutEffect, useRef, type Ref } from 'react';
import { StyleSheet, View, type ScrollView, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from '@/core/platform/window/keyboard';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useCollapsibleTab } from './collapsibleTabs';

const TAB_BAR_PLACE = [1];

/** The scroll view of a tab in a `CollapsibleTabView`. */
export function CollapsibleScrollView({
  children,
  contentContainerStyle,
  onScroll,
  ref,
  ...props
}: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const { isActive, header, tabBar, headerHeight, viewHeight, offsetRef } = useCollapsibleTab();
  const view = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => view.current as ScrollView);
  const ownOffset = useRef(0);

  // The header stays as folded as it was in the last tab. A list that was scrolled further keeps its place.
  const takeOver = useLatestCallback(() => {
    const y = offsetRef.current < headerHeight ? offsetRef.current : Math.max(ownOffset.current, headerHeight);
    view.current?.scrollTo({ y, animated: false });
  });
  useLayoutEffect(() => {
    if (isActive) takeOver();
  }, [isActive, takeOver]);

  const { side, top } = insetOf(contentContainerStyle);
  return (
    <KeyboardAwareScrollView
      {...props}
      ref={view as Ref<KeyboardAwareScrollViewRef>}
      bottomOffset={16}
      stickyHeaderIndices={TAB_BAR_PLACE}
      scrollEventThrottle={16}
      contentContainerStyle={[{ minHeight: viewHeight + headerHeight }, contentContainerStyle]}
      onScroll={(event) => {
        // A browser resets the offset of a list that it hides.
        if (isActive) {
          ownOffset.current = event.nativeEvent.contentOffset.y;
          offsetRef.current = ownOffset.current;
        }
        onScroll?.(event);
      }}
    >
      {/* In a hidden tab both views stay as empty places: if they went, all rows would move up and be drawn again. */}
      <View style={{ marginTop: -top, marginHorizontal: -side }}>{isActive ? header : null}</View>
      <View style={{ marginHorizontal: -side }}>{isActive ? tabBar : null}</View>
      {top ? <View style={{ height: top }} /> : null}
      {children}
    </KeyboardAwareScrollView>
  );
}

/** The content's padding, which shall apply only below the tab bar. */
function insetOf(contentStyle: StyleProp<ViewStyle>): { side: number; top: number } {
  const { padding = 0, paddingHorizontal = padding, paddingTop = padding } = StyleSheet.flatten(contentStyle) ?? {};
  return { side: Number(paddingHorizontal), top: Number(paddingTop) };
}
