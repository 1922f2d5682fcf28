import { Children, type Ref } from 'react';
import { Platform, ScrollView, View, type ScrollViewProps } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { leftToRightProps, leftToRightStyle } from '@/ui/look/leftToRight';

interface SideScrollerProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/**
 * Scrolls sideways. The offset counts from the left in both directions, as browsers differ from right to left. The
 * first child stands at the left; the inside of each child follows the interface's direction.
 */
export function SideScroller({ children, ...props }: SideScrollerProps) {
  const direction = isRtl() ? 'rtl' : 'ltr';
  const own = Platform.OS === 'web' ? { dir: direction } : { style: { direction } as const };
  return (
    <View {...leftToRightProps} style={leftToRightStyle}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} {...props}>
        {Children.map(children, (child) => child && <View {...own}>{child}</View>)}
      </ScrollView>
    </View>
  );
}
