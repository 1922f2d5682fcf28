// oxlint-disable-next-line no-restricted-imports -- `Picture` stands on this
import { Image, type ImageProps } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

export interface DrawnPictureProps extends Pick<
  ImageProps,
  'accessibilityLabel' | 'aria-hidden' | 'cachePolicy' | 'contentFit' | 'pointerEvents'
> {
  /** An address, or what `require` gives for a file of the app. */
  source?: string | number | { uri?: string } | null;
  style?: StyleProp<ImageStyle>;
  onError: () => void;
}

export const DrawnPicture = (props: DrawnPictureProps) => <Image {...props} />;
