import { useEffect, useRef, useState } from 'react';
import { Animated, PixelRatio, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { animate } from '@/ui/look/animate';
import { FieldLabelText } from './FieldLabelText';

const RESTING_SIZE = 14;
const RAISED_SIZE = 10;
const RESTING_TOP = 14;
const LINE_HEIGHT = 20;

interface FloatingLabelProps {
  id?: string;
  text: string | undefined;
  required?: boolean;
  /** Small on the field's top border, as over a value; otherwise inside the empty field. */
  isRaised: boolean;
  raisedTop?: number;
  /** How wide the icon is at the end of the field, which an unraised label must leave free. */
  iconSize?: number;
  colour: string;
  /** The field's ground, which hides the border behind the raised label. */
  background: string;
}

export function FloatingLabel({
  id,
  text,
  required,
  isRaised,
  raisedTop = -6,
  iconSize,
  colour,
  background,
}: FloatingLabelProps) {
  const [position] = useState(() => new Animated.Value(isRaised ? 1 : 0));
  const hasMounted = useRef(false);
  useEffect(() => {
    // A form that opens with its values shows the labels in place.
    if (hasMounted.current) animate(position, isRaised ? 1 : 0, 200);
    hasMounted.current = true;
  }, [position, isRaised]);

  // Grown with the user's letters, it keeps its middle where it is, and so off the value below.
  const growth = ((PixelRatio.getFontScale() - 1) * LINE_HEIGHT) / 2;
  const raisedScale = RAISED_SIZE / RESTING_SIZE;
  const move = (from: number, to: number) => position.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  const end = iconSize && !isRaised ? iconSize + 14 : 12;
  return (
    <View style={{ position: 'absolute', zIndex: 1, top: 0, start: 12, end, pointerEvents: 'none' }}>
      <Animated.View
        style={{
          alignSelf: 'flex-start',
          // The width before it is scaled down.
          maxWidth: isRaised ? '140%' : '100%',
          paddingHorizontal: 4,
          transformOrigin: isRtl() ? 'top right' : 'top left',
          transform: [
            { translateY: move(RESTING_TOP - growth, raisedTop - growth * raisedScale) },
            { scale: move(1, raisedScale) },
          ],
        }}
      >
        {/* From the border down: the field may stand on another ground. */}
        <View style={{ position: 'absolute', top: '35%', bottom: 0, start: 0, end: 0, backgroundColor: background }} />
        <FieldLabelText
          key={String(isRaised)}
          id={id}
          text={text}
          required={required}
          isFitted
          style={{ color: colour, fontSize: RESTING_SIZE, lineHeight: LINE_HEIGHT }}
        />
      </Animated.View>
    </View>
  );
}
