import { useState } from 'react';
import { View, type GestureResponderEvent } from 'react-native';
import { leftToRightStyle } from '@/ui/look/leftToRight';

export interface SliderProps {
  /** From 0 to `maximum`. */
  value: number;
  maximum: number;
  /** Called while the thumb is moved. */
  onChange: (value: number) => void;
  /** What a screen reader calls it. */
  label: string;
  /** The value in words, for screen readers. */
  valueText: string;
  /** How far one step of a key or a screen reader goes. */
  step: number;
  colour: string;
}

const THUMB = 14;

/** A line on which a value is set, always from left to right. */
export function Slider({ value, maximum, onChange, label, valueText, step, colour }: SliderProps) {
  const [width, setWidth] = useState(0);
  const share = maximum > 0 ? Math.min(value / maximum, 1) : 0;
  const set = (next: number) => onChange(Math.min(Math.max(next, 0), maximum));
  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    if (width) set((nativeEvent.locationX / width) * maximum);
  };
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      accessibilityValue={{ text: valueText }}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => set(value + (nativeEvent.actionName === 'increment' ? step : -step))}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={follow}
      onResponderMove={follow}
      style={[{ flex: 1, height: 44 }, leftToRightStyle]}
    >
      <View pointerEvents="none" style={{ flex: 1, justifyContent: 'center' }}>
        <View style={{ height: 4, borderRadius: 2, backgroundColor: 'rgba(255,255,255,0.4)' }}>
          <View style={{ width: `${share * 100}%`, height: 4, borderRadius: 2, backgroundColor: colour }} />
        </View>
        <View
          style={{
            position: 'absolute',
            start: share * width - THUMB / 2,
            width: THUMB,
            height: THUMB,
            borderRadius: THUMB / 2,
            backgroundColor: colour,
          }}
        />
      </View>
    </View>
  );
}
