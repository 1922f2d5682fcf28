import { memo } from 'react';
import { View } from 'react-native';
import type { IconPicture } from '@/assets/newIcons';
import { Path, Svg, withoutBox } from './svg';

interface IconDrawingProps {
  /** Nothing for a name that has no picture. */
  picture: IconPicture | undefined;
  size: number;
  colour: string;
  /** What a screen reader says, where no box around the drawing says it. */
  label?: string;
}

const spoken = (label: string) => ({ role: 'img', 'aria-hidden': undefined, 'aria-label': label }) as const;

/** A picture of the icon tables in one colour; an orange square tells the developer that there is none. */
export const IconDrawing = memo(function IconDrawing({ picture, size, colour, label }: IconDrawingProps) {
  if (!picture) return <View style={{ width: size, height: size, backgroundColor: '#c03900' }} />;
  return (
    <Svg {...withoutBox} {...(label && spoken(label))} width={size} height={size} viewBox="0 0 24 24" fill="none">
      {picture.isFilled ? (
        <Path d={picture.path} fill={colour} />
      ) : (
        <Path d={picture.path} stroke={colour} strokeWidth={1.75} strokeLinecap="round" strokeLinejoin="round" />
      )}
    </Svg>
  );
});
