/*
 * Draws a line with two thumbs and turns presses, drags and screen-reader steps into new values
 * for its lower or upper end. It holds no values itself: a change goes out through a callback and
 * shows once the caller passes new props. A touch first picks a thumb in `begin`, and `move` then
 * keeps to that thumb until the next touch begins. Places on the line come from the width that
 * `onLayout` measures, so no touch is reported before that.
 */
import { useRef, useState } from 'react';
import { View, type GestureResponderEvent } from 'react-native';
import { leftToRightStyle } from '@/ui/look/leftToRight';

export interface RangeSliderProps {
  /** Both from 0 to `maximum`; neither thumb passes the other. */
  low: number;
  high: number;
  maximum: number;
  /** The values are multiples of it. */
  step: number;
  /** Called while a thumb is moved. */
  onChangeLow: (value: number) => void;
  onChangeHigh: (value: number) => void;
  /** What a screen reader calls the thumbs. */
  lowLabel: string;
  highLabel: string;
  /** A value in words, for screen readers. */
  textOf: (value: number) => string;
  colour: string;
  /** Of the line outside the range. */
  restColour: string;
}

/**
 * Also the space taken off the line: half of it lies at each end, so a thumb at 0 or at `maximum`
 * still fits inside.
 */
const TOUCH = 44;
const THUMB = 20;

/** A line on which a range is set, always from left to right. A press moves the nearer thumb. */
export function RangeSlider(props: RangeSliderProps) {
  const { maximum, step, colour, restColour, textOf } = props;
  // `low` is bounded first because `high` is then bounded by it. With a maximum of 100, a low of
  // 80 and a high of 60 are drawn as 80 and 80.
  const low = Math.min(Math.max(props.low, 0), maximum);
  const high = Math.min(Math.max(props.high, low), maximum);
  const [width, setWidth] = useState(0);
  // Kept in a ref because `move` reads it in the same event that `begin` sets it, before another
  // render could bring a new state.
  const isHighMoved = useRef(false);
  const room = width - TOUCH;
  // Gives the start edge of a thumb's touch box, not its centre. At a width of 344 the room is
  // 300, so 50 of 100 is placed at 150 and its centre at 172. A maximum of 0 would divide by zero.
  const placeOf = (value: number) => (maximum > 0 ? (value / maximum) * room : 0);

  const thumbs = [
    {
      value: low,
      label: props.lowLabel,
      // The other thumb is the limit, so a thumb dragged too far stops there instead of pushing
      // it.
      set: (value: number) => props.onChangeLow(Math.min(Math.max(value, 0), high)),
    },
    {
      value: high,
      label: props.highLabel,
      set: (value: number) => props.onChangeHigh(Math.max(Math.min(value, maximum), low)),
    },
  ];
  // Undoes `placeOf`: at a width of 344 and a maximum of 100, a press at 172 gives 50, which a
  // step of 20 rounds to 60. Presses near the ends can give values outside the range, which `set`
  // then bounds. The children take no touches, so `locationX` is measured from the whole line.
  const valueAt = ({ nativeEvent }: GestureResponderEvent) =>
    Math.round((((nativeEvent.locationX - TOUCH / 2) / room) * maximum) / step) * step;
  const move = (event: GestureResponderEvent) => {
    // Before the first layout the room is -44, and a value worked out from it would mean nothing.
    if (room > 0) thumbs[isHighMoved.current ? 1 : 0].set(valueAt(event));
  };
  const begin = (event: GestureResponderEvent) => {
    const value = valueAt(event);
    // Thumbs on the same value are equally near, so the side of the press decides: with both at
    // 40, a press at 60 moves the high one and a press at 30 the low one. Between two separate
    // thumbs, a tie goes to the low one.
    isHighMoved.current = low === high ? value > low : Math.abs(value - high) < Math.abs(value - low);
    move(event);
  };
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={begin}
      onResponderMove={move}
      style={[{ height: TOUCH, justifyContent: 'center' }, leftToRightStyle]}
    >
      <View
        pointerEvents="none"
        style={{ height: 4, marginHorizontal: TOUCH / 2, borderRadius: 2, backgroundColor: restColour }}
      >
        <View
          style={{
            width: placeOf(high) - placeOf(low),
            height: 4,
            marginStart: placeOf(low),
            backgroundColor: colour,
          }}
        />
      </View>
      {thumbs.map(({ value, label, set }) => (
        <View
          key={label}
          pointerEvents="none"
          accessible
          accessibilityRole="adjustable"
          accessibilityLabel={label}
          accessibilityValue={{ text: textOf(value) }}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent }) =>
            set(value + (nativeEvent.actionName === 'increment' ? step : -step))
          }
          style={{
            position: 'absolute',
            start: placeOf(value),
            width: TOUCH,
            height: TOUCH,
            alignItems: 'center',
            justifyContent: 'center',
          }}
        >
          <View style={{ width: THUMB, height: THUMB, borderRadius: THUMB / 2, backgroundColor: colour }} />
        </View>
      ))}
    </View>
  );
}
