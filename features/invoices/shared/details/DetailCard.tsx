/*
 * Provides the bordered card for parts of a document's details, and the flat label rows that go
 * inside it. The border colour is read from the preferences store in an observer, so the card
 * follows a change of colours.
 */
import type { ComponentProps, ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { GreyRow } from '@/ui/cards/GreyRow';
import { Heading } from '@/ui/text/Heading';

interface DetailCardProps {
  /**
   * Without a title the whole heading row is left out, and titleEnd with it.
   */
  title?: string;
  /** Stands at the end of the title. */
  titleEnd?: ReactNode;
  /**
   * Applied after the card's own style, so it can override padding or border.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** One of a document's lines, payments, deliveries or returns. */
export const DetailCard = observer(function DetailCard({ title, titleEnd, style, children }: DetailCardProps) {
  const { border } = preferencesStore.NEWCOLORS;
  return (
    <View style={[{ gap: 4, padding: 12, borderWidth: 1, borderRadius: 10, borderColor: border }, style]}>
      {title ? (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
          <Heading size={14} style={{ flex: 1 }}>
            {title}
          </Heading>
          {titleEnd}
        </View>
      ) : null}
      {children}
    </View>
  );
});

/**
 * Strips a GreyRow of its background and side padding. CardRow sets it after spreading the props,
 * so a containerStyle from the caller is replaced; a row with onPress grows from 28 to 44 in
 * height.
 */
const flat: ViewStyle = { minHeight: 28, paddingHorizontal: 0, paddingVertical: 2, backgroundColor: 'transparent' };

/** A label and its value inside a card. */
export const CardRow = (props: ComponentProps<typeof GreyRow>) => (
  <GreyRow {...props} containerStyle={[flat, props.onPress && { minHeight: 44 }]} />
);
