import { useMemo } from 'react';
import { View } from 'react-native';
import { encode } from 'uqr';
import { Path, Svg } from '@/ui/icons/svg';
import { Picture } from '@/ui/look/Picture';

interface QrCodeProps {
  /** As a rule a web address. */
  value: string;
  /** Of the whole square, with its margin. */
  size: number;
  /** What a screen reader says. */
  label: string;
  colour?: string;
  ground?: string;
  /** The empty margin that a scanner needs, where the ground around isn't light. */
  quietZone?: number;
  /** The address of a picture in the middle. */
  logo?: string;
  logoSize?: number;
}

/** A text for other phones' cameras. */
export function QrCode({
  value,
  size,
  label,
  colour = '#000000',
  ground = '#ffffff',
  quietZone = 0,
  logo,
  logoSize = size / 5,
}: QrCodeProps) {
  const { path, count } = useMemo(() => {
    // A logo hides squares, so the code needs more error correction.
    const { data } = encode(value, { ecc: logo ? 'H' : 'M', border: 0 });
    const drawRow = (row: boolean[], y: number) =>
      Array.from(
        row.map(Number).join('').matchAll(/1+/g),
        ({ 0: run, index }) => `M${index} ${y}h${run.length}v1H${index}z`,
      );
    return { path: data.flatMap(drawRow).join(''), count: data.length };
  }, [value, logo]);
  const side = size - 2 * quietZone;
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={label}
      style={{ width: size, height: size, padding: quietZone, backgroundColor: ground }}
    >
      <Svg width={side} height={side} viewBox={`0 0 ${count} ${count}`}>
        <Path d={path} fill={colour} />
      </Svg>
      {logo ? (
        <Picture
          source={logo}
          contentFit="contain"
          style={{
            position: 'absolute',
            top: (size - logoSize) / 2,
            start: (size - logoSize) / 2,
            width: logoSize,
            height: logoSize,
            backgroundColor: ground,
          }}
        />
      ) : null}
    </View>
  );
}
