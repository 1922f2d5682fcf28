import { FlatList, useWindowDimensions, View } from 'react-native';
import { PicturePage } from './PicturePage';

export interface PicturePagerProps {
  addresses: string[];
  /** The picture shown first. */
  initialIndex: number;
}

/** Pictures side by side, one to a page, to be swiped through. */
export function PicturePager({ addresses, initialIndex }: PicturePagerProps) {
  const { width } = useWindowDimensions();
  return (
    <FlatList
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      data={addresses}
      keyExtractor={(address, index) => `${index} ${address}`}
      initialScrollIndex={initialIndex}
      getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
      windowSize={3}
      renderItem={({ item }) => (
        <View style={{ width }}>
          <PicturePage address={item} />
        </View>
      )}
    />
  );
}
