import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';

interface PageDotsProps {
  count: number;
  current: number;
  colour: string;
  /** Turns the page, for those who can't swipe. */
  onPress: () => void;
  /** The first dot stands at the end of the row. */
  isReversed?: boolean;
}

/** A dot for each slide that is swiped round and round; wide ones, as long as there is room. */
export const PageDots = observer(function PageDots({ count, current, colour, onPress, isReversed }: PageDotsProps) {
  const { t } = useTranslation();
  const widthOf = (isCurrent: boolean) => (count <= 5 || (isCurrent && count < 13) ? 32 : 8);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${t('NEXT_CARD')} (${current + 1}/${count})`}
      onPress={onPress}
      style={{
        height: 44,
        marginTop: -2,
        marginBottom: -12,
        flexDirection: isReversed ? 'row-reverse' : 'row',
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      {Array.from({ length: count }, (_, index) => (
        <View
          key={index}
          style={{
            width: widthOf(index === current),
            height: 8,
            marginHorizontal: 4,
            borderRadius: 4,
            backgroundColor: colour,
            opacity: index === current ? 1 : 0.3,
          }}
        />
      ))}
    </Pressable>
  );
});
