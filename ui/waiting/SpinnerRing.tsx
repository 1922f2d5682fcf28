import { Circle, Path, Svg } from '@/ui/icons/svg';

export interface SpinnerProps {
  size: number;
  colour: string;
}

export const TURN_MS = 900;

/** A faint ring with a bright arc of a third of its length. */
export function SpinnerRing({ size, colour }: SpinnerProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
      <Circle cx={12} cy={12} r={9.5} stroke={colour} strokeOpacity={0.2} strokeWidth={2.5} />
      <Path d="M12 2.5a9.5 9.5 0 0 1 8.23 14.25" stroke={colour} strokeWidth={2.5} strokeLinecap="round" />
    </Svg>
  );
}
