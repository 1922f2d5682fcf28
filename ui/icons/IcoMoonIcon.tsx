import { glyphs } from '@/assets/newIcons';
import { IconDrawing } from './IconDrawing';

interface IcoMoonIconProps {
  name: keyof typeof glyphs;
  size: number;
  color: string;
}

/** A solid sign in any colour, for colours that come from data. */
export function IcoMoonIcon({ name, size, color }: IcoMoonIconProps) {
  return <IconDrawing picture={glyphs[name]} size={size} colour={color} />;
}
