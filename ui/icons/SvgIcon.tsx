import { svgIcons, type IconPicture } from '@/assets/newIcons';
import { ThemedIcon, type IconChoice } from './ThemedIcon';

/** A name written out in the code must be in the table; one that comes from data may be any text. */
export type CheckedName<N extends string, Known> = N extends Known ? N : string extends N ? N : never;

const pictures = new Map<string | undefined, IconPicture>(Object.entries(svgIcons));

interface SvgIconProps<N extends string> extends IconChoice {
  name?: CheckedName<N, keyof typeof svgIcons>;
}

/** An icon of the basic table, in the theme's ink. */
export function SvgIcon<N extends string>({ name, ...choice }: SvgIconProps<N>) {
  return <ThemedIcon picture={pictures.get(name)} {...choice} />;
}
