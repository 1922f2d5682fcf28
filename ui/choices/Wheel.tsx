import { useRef } from 'react';
import { observer } from 'mobx-react-lite';
import { Platform, ScrollView, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

const ROW = 64;

// Browsers ignore `snapToInterval`, so there each row is a CSS snap point.
const snapping = Platform.OS === 'web' ? ({ scrollSnapType: 'y mandatory' } as object) : null;
const snappingRow = Platform.OS === 'web' ? ({ scrollSnapAlign: 'center' } as object) : null;

interface WheelProps {
  /** What is chosen, for a screen reader; already translated. */
  label: string;
  options: readonly string[];
  /** One of the options. The wheel opens at it, and turns by hand from there. */
  chosen: string;
  onChange: (option: string) => void;
  width?: number;
}

/** Short options one above the other, of which the one between the lines is chosen. */
export const Wheel = observer(function Wheel({ label, options, chosen, onChange, width = 140 }: WheelProps) {
  const { isDarkmode } = preferencesStore;
  const scroller = useRef<ScrollView>(null);
  const place = Math.max(0, options.indexOf(chosen));
  const turnTo = (row: number, animated: boolean) => scroller.current?.scrollTo({ y: row * ROW, animated });
  const line = {
    position: 'absolute',
    start: 0,
    end: 0,
    height: 1,
    pointerEvents: 'none',
    backgroundColor: isDarkmode ? Palette.primary : Palette.primaryDarker,
  } as const;
  return (
    <View style={{ width, height: 3 * ROW }}>
      <ScrollView
        ref={scroller}
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={label}
        aria-valuemin={1}
        aria-valuemax={options.length}
        aria-valuenow={place + 1}
        aria-valuetext={chosen}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          turnTo(place + (nativeEvent.actionName === 'increment' ? 1 : -1), true)
        }
        tabIndex={0}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW}
        decelerationRate="fast"
        scrollEventThrottle={16}
        // Under another screen the wheel has no size, and a browser then loses its scroll position.
        onLayout={({ nativeEvent }) => nativeEvent.layout.height > 0 && turnTo(place, false)}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
          if (layoutMeasurement.height === 0) return;
          const row = Math.min(Math.max(Math.round(contentOffset.y / ROW), 0), options.length - 1);
          if (row !== place) onChange(options[row]);
        }}
        style={snapping}
        contentContainerStyle={{ paddingVertical: ROW }}
      >
        {options.map((option) => (
          <View key={option} style={[{ height: ROW, alignItems: 'center', justifyContent: 'center' }, snappingRow]}>
            <AppText style={{ fontSize: 16, fontWeight: '900', opacity: option === chosen ? 1 : 0.4 }}>
              {option}
            </AppText>
          </View>
        ))}
      </ScrollView>
      <View style={[line, { top: ROW }]} />
      <View style={[line, { top: 2 * ROW }]} />
    </View>
  );
});
