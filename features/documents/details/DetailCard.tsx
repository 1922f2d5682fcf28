import type { ComponentProps, ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { GreyRow } from '@/ui/cards/GreyRow';
import { Panel } from '@/ui/cards/Panel';
import { Heading } from '@/ui/text/Heading';

interface DetailCardProps {
  title?: ReactNode;
  /** Stands at the end of the title. */
  titleEnd?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** One of a document's lines, payments, deliveries or returns. */
export function DetailCard({ title, titleEnd, style, children }: DetailCardProps) {
  return (
    <Panel style={[{ gap: 4 }, style]}>
      {title ? (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
          {typeof title === 'string' ? (
            <Heading size={14} style={{ flex: 1 }}>
              {title}
            </Heading>
          ) : (
            title
          )}
          {titleEnd}
        </View>
      ) : null}
      {children}
    </Panel>
  );
}

const flat: ViewStyle = { minHeight: 28, paddingHorizontal: 0, paddingVertical: 2, backgroundColor: 'transparent' };

/** A label and its value inside a card. */
export const CardRow = (props: ComponentProps<typeof GreyRow>) => (
  <GreyRow {...props} containerStyle={[flat, props.onPress && { minHeight: 44 }]} />
);

/** An amount that many documents don't have, such as shipping. Those have no row for it. */
export const ChargeRow = ({ title, value = 0 }: { title: string; value?: number }) =>
  value > 0 ? <CardRow title={title} valueType="currency" value={value} /> : null;
