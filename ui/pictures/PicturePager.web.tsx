import { useLayoutEffect, useRef } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { PicturePage } from './PicturePage';
import type { PicturePagerProps } from './PicturePager';

/** From right to left, the web renderer's list opens on the wrong page. The browser's own scrolling finds the right one. */
export function PicturePager({ addresses, initialIndex }: PicturePagerProps) {
  const { width } = useWindowDimensions();
  const first = useRef<View>(null);
  useLayoutEffect(() => {
    (first.current as unknown as HTMLElement | null)?.scrollIntoView?.({ inline: 'start' });
  }, []);
  return (
    <ScrollView horizontal pagingEnabled showsHorizontalScrollIndicator={false} tabIndex={0}>
      {addresses.map((address, index) => (
        <View key={`${index} ${address}`} ref={index === initialIndex ? first : undefined} style={{ flex: 1, width }}>
          <PicturePage address={address} />
        </View>
      ))}
    </ScrollView>
  );
}
