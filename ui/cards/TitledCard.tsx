/*
 * Puts the children in a `Card`, with a coloured bar above them when there is a title. Without a
 * title, or with an empty one, the whole bar is left out, and `icon`, `topColor` and `titleColor`
 * then have no effect. `style` goes to the card, `containerStyle` to the box around the children.
 */
import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppText } from '@/ui/text/AppText';
import { Card } from './Card';

interface TitledCardProps {
  cardTitle?: string;
  /** A ready view before the title. */
  icon?: ReactNode;
  topColor?: string;
  titleColor?: string;
  /**
   * Applied after the default margin of 10, so it can replace it.
   */
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A raised panel under a coloured title bar. */
export const TitledCard = observer(function TitledCard({
  cardTitle,
  icon,
  topColor = preferencesStore.NEWCOLORS.grassGreen,
  titleColor = 'white',
  containerStyle,
  style,
  children,
}: TitledCardProps) {
  return (
    <Card style={style}>
      {cardTitle ? (
        <View
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            gap: 7,
            paddingHorizontal: 10,
            paddingVertical: 8,
            borderTopStartRadius: 5,
            borderTopEndRadius: 5,
            backgroundColor: topColor,
          }}
        >
          {icon}
          <AppText style={{ flexShrink: 1, fontSize: 12, fontWeight: '700', color: titleColor }}>{cardTitle}</AppText>
        </View>
      ) : null}
      <View style={[{ margin: 10 }, containerStyle]}>{children}</View>
    </Card>
  );
});
