/*
 * Draws the track and knob of a switch, and slides the knob when `isOn` changes. The colours
 * change at once; only the place of the knob is animated.
 */
import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Animated, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { animate } from '@/ui/look/animate';

/**
 * The track's 42 less 2 of padding on each side and the knob's 20.
 */
const TRAVEL = 18;

/** Shows whether something is on. It takes no touches: the row or button around it does. */
export const SwitchMark = observer(function SwitchMark({ isOn }: { isOn: boolean }) {
  const { NEWCOLORS } = preferencesStore;
  // Made once, at the first state, so a switch that starts on doesn't slide there.
  const [position] = useState(() => new Animated.Value(isOn ? 1 : 0));
  useEffect(() => animate(position, isOn ? 1 : 0, 150), [position, isOn]);
  // From right to left the knob rests at the right end, so it has to travel to -18.
  const travel = position.interpolate({ inputRange: [0, 1], outputRange: [0, isRtl() ? -TRAVEL : TRAVEL] });
  return (
    <View
      aria-hidden
      style={{
        width: 42,
        height: 24,
        padding: 2,
        borderRadius: 12,
        backgroundColor: isOn ? NEWCOLORS.darkGreen : '#767577',
        pointerEvents: 'none',
      }}
    >
      <Animated.View
        style={{
          width: 20,
          height: 20,
          borderRadius: 10,
          backgroundColor: isOn ? NEWCOLORS.primary : '#f4f3f4',
          transform: [{ translateX: travel }],
        }}
      />
    </View>
  );
});
