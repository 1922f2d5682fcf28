import { useEffect, useState } from 'react';
import { Asset } from 'expo-asset';
import { Image as NativeImage, View, type StyleProp, type ViewStyle } from 'react-native';
import { Picture } from '@/ui/look/Picture';

interface FullWidthImageProps {
  /** A picture of the app, or the address of one. */
  source: number | { uri: string };
  /** Height over width; without it, the picture's own. */
  ratio?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A browser has the size of the app's pictures beside their address, Android in its register of them. */
function sizeOfAsset(source: FullWidthImageProps['source']): { width?: number | null; height?: number | null } {
  return typeof source === 'number' ? Asset.fromModule(source) : (source as { width?: number; height?: number });
}

/** Height over width of a picture; 0 as long as it is unknown. */
function usePictureRatio(source: FullWidthImageProps['source']): number {
  const { width, height } = sizeOfAsset(source);
  const uri = typeof source === 'object' && !width ? source.uri : undefined;
  const [fetched, setFetched] = useState({ uri: '', ratio: 0 });
  useEffect(() => {
    if (!uri) return undefined;
    let isWanted = true;
    NativeImage.getSize(
      uri,
      (pictureWidth, pictureHeight) => isWanted && setFetched({ uri, ratio: pictureHeight / pictureWidth }),
      () => undefined,
    );
    return () => {
      isWanted = false;
    };
  }, [uri]);
  if (width && height) return height / width;
  return fetched.uri === uri ? fetched.ratio : 0;
}

/** A picture at the width of its container and the height that goes with it. */
export function FullWidthImage({ source, ratio, containerStyle }: FullWidthImageProps) {
  const [width, setWidth] = useState(0);
  const ownRatio = usePictureRatio(source);
  const height = width * (ratio ?? ownRatio);
  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width - 2)}
      style={[{ width: '100%' }, containerStyle]}
    >
      <Picture source={source} style={{ width: height && width, height }} />
    </View>
  );
}
