import type { Dispatch, RefObject, SetStateAction } from 'react';
import { observer } from 'mobx-react-lite';
import { Platform, View, type GestureResponderEvent, type ViewStyle } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Path, Svg } from '@/ui/icons/svg';
import { Palette } from '@/ui/look/Palette';

interface DrawingAreaProps {
  /** As SVG paths; the last one grows while the finger is down. */
  strokes: string[];
  setStrokes: Dispatch<SetStateAction<string[]>>;
  /** The white ground with the strokes, to be captured as a picture. */
  canvas: RefObject<View | null>;
}

// In a browser a drawing finger would scroll the page.
const noScrolling = (Platform.OS === 'web' ? { touchAction: 'none' } : {}) as ViewStyle;

const pointOf = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) =>
  `${Math.round(locationX)} ${Math.round(locationY)}`;

/** A white area on which the finger draws. */
export const DrawingArea = observer(function DrawingArea({ strokes, setStrokes, canvas }: DrawingAreaProps) {
  const { t } = useTranslation();
  const begin = (event: GestureResponderEvent) => {
    const point = pointOf(event);
    // The line back to the same point makes a tap a dot.
    setStrokes((list) => [...list, `M${point}L${point}`]);
  };
  const goOn = (event: GestureResponderEvent) => {
    const point = pointOf(event);
    setStrokes((list) => [...list.slice(0, -1), `${list.at(-1)} ${point}`]);
  };
  return (
    <View style={{ width: '100%', height: 200, borderWidth: 1, borderColor: Palette.neutralLight }}>
      <View
        ref={canvas}
        collapsable={false}
        accessibilityRole="image"
        accessibilityLabel={t('sketchSignature')}
        onStartShouldSetResponder={() => true}
        onMoveShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={begin}
        onResponderMove={goOn}
        style={[{ flex: 1, backgroundColor: Palette.neutralWhite }, noScrolling]}
      >
        <View pointerEvents="none" style={{ flex: 1 }}>
          <Svg width="100%" height="100%">
            {strokes.map((path, index) => (
              <Path
                // oxlint-disable-next-line react/no-array-index-key -- strokes are only ever added at the end
                key={index}
                d={path}
                fill="none"
                stroke={Palette.neutralBlack}
                strokeWidth={4}
                strokeLinecap="round"
                strokeLinejoin="round"
              />
            ))}
          </Svg>
        </View>
      </View>
    </View>
  );
});
