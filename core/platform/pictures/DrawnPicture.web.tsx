import { View } from 'react-native';
import type { DrawnPictureProps } from './DrawnPicture';

/** What a browser does by itself needs no package, which the first screen would have to wait for. */
export function DrawnPicture({
  source,
  accessibilityLabel,
  contentFit = 'cover',
  cachePolicy: _itsOwnBusiness,
  onError,
  style,
  ...props
}: DrawnPictureProps) {
  const address = source && typeof source === 'object' ? source.uri : source;
  return (
    <View {...props} style={[{ overflow: 'hidden' }, style]}>
      {address ? (
        <img
          // A new one: the old one would show its picture till the next one has come.
          key={address}
          src={String(address)}
          alt={accessibilityLabel}
          onError={onError}
          style={{ position: 'absolute', width: '100%', height: '100%', objectFit: contentFit }}
        />
      ) : null}
    </View>
  );
}
