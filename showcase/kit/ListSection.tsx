/*
 * Draws a thousand numbered rows through the app's List, enough to scroll for a long time.
 */
import { View } from 'react-native';
import { say } from '@/showcase/Group';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { List } from '@/ui/lists/List';
import { AppText } from '@/ui/text/AppText';

const rows = Array.from({ length: 1000 }, (_, index) => index + 1);

/**
 * The amount grows with the row number, so item 3 shows 375,000. The numbers are unique, which
 * lets the list use String(item) as its key.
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
  return <List tabIndex={0} data={rows} keyExtractor={String} renderItem={renderRow} />;
}
