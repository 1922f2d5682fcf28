import { Palette } from '@/ui/look/Palette';
import { WaitingArea, type WaitingProps } from './WaitingArea';

/** The app's general sign for waiting, the same in both themes. */
export function Loading({ small, ...area }: WaitingProps) {
  return <WaitingArea size={small ? 25 : 50} colour={Palette.primaryDark} {...area} />;
}
