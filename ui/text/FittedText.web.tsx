import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { AppText, type AppTextProps } from './AppText';

const SMALLEST = 9;

/** A browser shrinks no text by itself: the line is measured, and measured anew when it says something else. */
export function FittedText(props: AppTextProps) {
  return <MeasuredText key={typeof props.children === 'string' ? props.children : undefined} {...props} />;
}

function MeasuredText({ style, ...props }: AppTextProps) {
  const [fontSize, setFontSize] = useState<number>();
  const shrink = ({ nativeEvent }: LayoutChangeEvent) => {
    const line = (nativeEvent as unknown as { target: HTMLElement }).target;
    if (line.scrollWidth <= line.clientWidth) return;
    const size = Number.parseFloat(getComputedStyle(line).fontSize);
    // Letters do not shrink evenly: with nothing to spare the last ones are still cut off.
    setFontSize(Math.max(SMALLEST, (size * 0.96 * line.clientWidth) / line.scrollWidth));
  };
  return (
    <AppText {...props} numberOfLines={1} onLayout={shrink} style={[style, fontSize ? { fontSize } : null].flat()} />
  );
}
