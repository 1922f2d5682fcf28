import { moreIcons, svgIcons, type IconPicture } from '@/assets/newIcons';
import type { CheckedName } from './SvgIcon';
import { ThemedIcon, type IconChoice } from './ThemedIcon';

const icons = { ...svgIcons, ...moreIcons };

export type IconName = keyof typeof icons;

const pictures = new Map<string | undefined, IconPicture>(Object.entries(icons));

interface AppIconProps<N extends string> extends IconChoice {
  name?: CheckedName<N, IconName>;
}

/** An icon of any name the app knows, in the theme's ink. */
export function AppIcon<N extends string>({ name, ...choice }: AppIconProps<N>) {
  return <ThemedIcon picture={pictures.get(name)} {...choice} />;
}
