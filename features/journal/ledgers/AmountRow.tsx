import { View } from 'react-native';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { AppText } from '@/ui/text/AppText';

/** One side of a posting. Nothing where there is no amount. */
export const AmountRow = ({ title, amount }: { title: string; amount: number | undefined }) =>
  amount ? (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 }}>
      <AppText>{`${title} :`}</AppText>
      <CurrencyText style={{ fontWeight: '500' }}>{amount}</CurrencyText>
    </View>
  ) : null;
