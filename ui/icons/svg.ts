import type { SvgProps } from 'react-native-svg';

export { Circle, Path, Svg } from 'react-native-svg';

/** Lets a drawing stand without a box around it, where that is possible. */
export const withoutBox: SvgProps | undefined = undefined;
