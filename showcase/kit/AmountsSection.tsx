import { useState, type ComponentProps } from 'react';
import { ScrollView } from 'react-native';
import { say } from '@/showcase/Group';
import { AmountInput } from '@/ui/amounts/AmountInput';
import { checkErrors } from '@/ui/amounts/checks';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { AppText } from '@/ui/text/AppText';

type Shown<P> = Omit<P, 'onChangeText'> & { initial?: string };

const Amount = ({ initial = '', ...props }: Shown<ComponentProps<typeof AmountInput>>) => {
  const [value, setValue] = useState(initial);
  return (
    <AmountInput
      {...props}
      keyboardType="decimal-pad"
      value={value}
      hasError={checkErrors(value)}
      onChangeText={setValue}
    />
  );
};
const Formatted = ({ initial = '', ...props }: Shown<ComponentProps<typeof FormattedAmountInput>>) => {
  const [value, setValue] = useState(initial);
  return <FormattedAmountInput {...props} value={value} hasError={checkErrors(value)} onChangeText={setValue} />;
};

export function AmountsSection() {
  const tooLarge = say('This amount is too large', 'این مبلغ بیش از اندازه بزرگ است');
  return (
    <ScrollView contentContainerStyle={{ padding: 16, paddingBottom: 80 }} keyboardShouldPersistTaps="handled">
      <AppText style={{ fontWeight: '700' }}>AmountInput</AppText>
      <Amount placeholder={say('Amount', 'مبلغ')} required />
      <Amount placeholder={say('Debit', 'بدهکار')} initial="12500000" />
      <Amount placeholder={say('Credit', 'بستانکار')} initial="9876543210.5" />
      <Amount placeholder={say('In another currency', 'به ارز دیگر')} initial="1200" currency="EUR" />
      <Amount placeholder={say('Amount', 'مبلغ')} initial="99999999999999999" errorText={tooLarge} />

      <AppText style={{ marginTop: 32, fontWeight: '700' }}>FormattedAmountInput</AppText>
      <Formatted placeholder={say('Unit price', 'قیمت واحد')} required />
      <Formatted placeholder={say('Unit price', 'قیمت واحد')} initial="2500000" />
      <Formatted placeholder={say('Discount', 'تخفیف')} initial="1234.5" hideToman />
      <Formatted placeholder={say('Shipping', 'هزینه ارسال')} initial="0" />
      <Formatted placeholder={say('Price in euro', 'قیمت به یورو')} initial="1299.99" currency="EUR" />
      <Formatted placeholder={say('Price', 'قیمت')} initial="99999999999999999" errorText={tooLarge} />
      <Formatted placeholder={say('Balance', 'موجودی')} initial="750000" secureTextEntry />
      <Formatted placeholder={say('Find an amount', 'جست‌وجوی مبلغ')} hasSearchButton handleSearch={() => undefined} />
    </ScrollView>
  );
}
