import { View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { CurrencyText } from '@/ui/CurrencyText';
import { List } from '@/ui/List';
import { SvgIcon } from '@/ui/SvgIcon';
import { say } from './Group';

/**
 * The numbers 1 to 1000, each occurring once, so `String` can turn them into unique keys.
 */
const rows = Array.from({ length: 1000 }, (_, index) => index + 1);

/**
 * Defined outside the component, so the list gets the same function on each render. The amount
 * grows with the row: 125,000 in row 1, 125,000,000 in row 1000.
 */
const renderRow = ({ item }: { item: number }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, height: 64, paddingHorizontal: 16 }}>
    <SvgIcon name="invoice" size={24} />
    <View style={{ flex: 1 }}>
      <AppText style={{ fontWeight: '500' }}>{say('Invoice', 'فاکتور')}</AppText>
      <AppText>{item}</AppText>
    </View>
    <CurrencyText>{item * 125_000}</CurrencyText>
  </View>
);

/** A long list as the app's screens have them. */
export function ListSection() {
  // `String` uses only its first argument, the item, so row 7 has the key "7".
  return <List tabIndex={0} data={rows} keyExtractor={String} renderItem={renderRow} />;
}
