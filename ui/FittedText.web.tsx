import { useState } from 'react';
import { StyleSheet, type LayoutChangeEvent } from 'react-native';
import { AppText, type AppTextProps } from './AppText';

/** A browser shrinks no text by itself: the line is measured, and measured anew when it says something else. */
export function FittedText(props: AppTextProps) {
  return <MeasuredText key={typeof props.children === 'string' ? props.children : undefined} {...props} />;
}

function MeasuredText({ style, ...props }: AppTextProps) {
  const [scale, setScale] = useState(1);
  const fontSize = (StyleSheet.flatten(style)?.fontSize ?? 14) * scale;
  const shrink = ({ nativeEvent }: LayoutChangeEvent) => {
    const { clientWidth, scrollWidth } = (nativeEvent as unknown as { target: HTMLElement }).target;
    if (scrollWidth > clientWidth) setScale(Math.max(0.6, (scale * clientWidth) / scrollWidth));
  };
  return <AppText {...props} numberOfLines={1} onLayout={shrink} style={[[style].flat(), { fontSize }].flat()} />;
}
