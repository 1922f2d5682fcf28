import { createContext, useContext } from 'react';
import type { ImageSource } from 'expo-image';
import { useWindowDimensions, View, type StyleProp, type TextStyle } from 'react-native';
import { Picture } from '@/ui/look/Picture';
import { MAX_WIDTH } from '@/ui/look/layout';
import { AppText } from '@/ui/text/AppText';

interface EmptyListProps {
  imageSource?: ImageSource | number;
  isFullWidth?: boolean;
  title?: string;
  title2?: string;
  firstTitleStyle?: StyleProp<TextStyle>;
  secondTitleStyle?: StyleProp<TextStyle>;
}

/**
 * The share of the window's height that the picture may take, so that the words and what helps are in sight below it:
 * less where a high header stands above the list.
 */
export const PictureShare = createContext(1 / 4);

/** What stands in the place of an empty list. The caller centres it. */
export function EmptyList({
  imageSource,
  isFullWidth,
  title,
  title2,
  firstTitleStyle,
  secondTitleStyle,
}: EmptyListProps) {
  const maxHeight = useWindowDimensions().height * useContext(PictureShare);
  return (
    <>
      {imageSource ? (
        <View
          aria-hidden
          style={{ width: isFullWidth ? '100%' : MAX_WIDTH / 2.5, aspectRatio: 1, maxHeight, marginBottom: 32 }}
        >
          <Picture source={imageSource} contentFit="contain" style={{ flex: 1 }} />
        </View>
      ) : null}
      {title ? (
        <AppText style={[{ fontSize: 14, fontWeight: '900', textAlign: 'center' }, firstTitleStyle]}>{title}</AppText>
      ) : null}
      {title2 ? (
        <AppText style={[{ marginTop: 5, fontWeight: '500', textAlign: 'center' }, secondTitleStyle]}>{title2}</AppText>
      ) : null}
    </>
  );
}
