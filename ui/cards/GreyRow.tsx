/*
 * Lays out a title and a value, side by side or one above the other, in a box with the read-only
 * colour. The layout is settled first, from `layout` or the title's length; then `valueType` picks
 * the component that shows the value, with the same text style in all three cases. With `onPress`
 * the box becomes a pressable link and the value is underlined.
 */
import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { DateText } from '@/ui/dates/DateText';
import { readOnlyColour } from '@/ui/fields/fieldColours';
import { AppText } from '@/ui/text/AppText';

interface GreyRowProps {
  title?: ReactNode;
  value?: string | number | null;
  /** "date" and "currency" format the value; anything else shows it as text. */
  valueType?: string;
  currency?: string;
  emphasized?: boolean;
  /** Without one, a title longer than the threshold puts the value underneath. */
  layout?: 'row' | 'column';
  longTitleThreshold?: number;
  /**
   * Applies to a value shown as text; dates and amounts do not get it.
   */
  numberOfLines?: number;
  containerStyle?: StyleProp<ViewStyle>;
  /** Makes the row a link. */
  onPress?: () => void;
}

/** The label-and-value row of every detail page. */
export const GreyRow = observer(function GreyRow({
  title,
  value,
  valueType,
  currency,
  emphasized,
  layout,
  longTitleThreshold,
  numberOfLines,
  containerStyle,
  onPress,
}: GreyRowProps) {
  // Only a plain string is measured, and the limit itself still counts as short: with a threshold
  // of 25, 25 characters stay in the row and 26 do not. Without a threshold no title is long.
  const isLong =
    typeof title === 'string' && typeof longTitleThreshold === 'number' && title.length > longTitleThreshold;
  // An explicit `layout` wins; the length matters only when none is given.
  const isColumn = layout === 'column' || (layout !== 'row' && isLong);
  const valueStyle: TextStyle = {
    flexShrink: 1,
    fontSize: 14,
    fontWeight: emphasized ? '700' : '500',
    textDecorationLine: onPress ? 'underline' : undefined,
  };
  const Box = onPress ? Pressable : View;

  return (
    <Box
      {...(onPress && { accessibilityRole: 'link', onPress })}
      style={[
        {
          width: '100%',
          minHeight: 48,
          flexDirection: isColumn ? 'column' : 'row',
          alignItems: isColumn ? 'flex-start' : 'center',
          justifyContent: isColumn ? 'center' : 'space-between',
          gap: 8,
          paddingHorizontal: 12,
          paddingVertical: 10,
          borderRadius: 10,
          backgroundColor: readOnlyColour(),
        },
        containerStyle,
      ]}
    >
      <AppText style={{ flexShrink: 1, fontWeight: emphasized ? '700' : undefined }}>{title}</AppText>
      {valueType === 'date' ? (
        <DateText value={value} style={valueStyle} />
      ) : valueType === 'currency' ? (
        <CurrencyText currency={currency} style={valueStyle}>
          {value}
        </CurrencyText>
      ) : (
        <AppText numberOfLines={numberOfLines} style={valueStyle}>
          {value}
        </AppText>
      )}
    </Box>
  );
});
