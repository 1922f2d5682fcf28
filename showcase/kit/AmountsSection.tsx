/*
 * Lays out the amount fields and amount texts with sample values that reach their edge cases. The
 * input components are controlled, so small wrappers hold the typed text in state and work out the
 * error from it again at each render. The read-only texts at the end need no state and get their
 * numbers directly.
 */
import { useState, type ComponentProps } from 'react';
import { ScrollView } from 'react-native';
import { say } from '@/showcase/Group';
import { AmountInput } from '@/ui/amounts/AmountInput';
import { BalanceText } from '@/ui/amounts/BalanceText';
import { checkErrors } from '@/ui/amounts/checks';
import { DiscountFields } from '@/ui/amounts/DiscountFields';
import { discountKindOf } from '@/ui/amounts/discounts';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { SignedAmountText } from '@/ui/amounts/SignedAmountText';
import { AppText } from '@/ui/text/AppText';

/**
 * The wrapper owns the change handler, so callers can't pass one; they give a starting text
 * instead.
 */
type Shown<P> = Omit<P, 'onChangeText'> & { initial?: string };

/**
 * The caller's props are spread first, so the keyboard type, value, error flag and handler set
 * after them win over anything passed in. A later change of initial has no effect, since useState
 * reads it on the first render alone.
 */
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

/**
 * Amounts stay as text while being edited, so an empty flat discount differs from a typed 0.
 */
const discount = { discountFlat: '', discountRate: '12.5' };

/**
 * Kind and values are separate states, so choosing the other kind leaves both texts as they were.
 * The field name picks the key to replace: '15' for discountRate gives { discountFlat: '',
 * discountRate: '15' }. A rate is an error above 100, so '100' passes and '150' does not, while an
 * empty text counts as 0.
 */
function Discount() {
  const [kind, setKind] = useState(discountKindOf(discount));
  const [values, setValues] = useState(discount);
  return (
    <DiscountFields
      {...values}
      kind={kind}
      onSelectKind={setKind}
      onChangeText={(text, field) => setValues({ ...values, [field]: text })}
      errors={{ discountRate: Number(values.discountRate) > 100 }}
      percentHint={say('Of the price after the discounts of the lines', 'از جمع ردیف‌ها پس از تخفیف هر ردیف')}
    />
  );
}

/**
 * The seventeen nines are passed as text because a number can't hold them: Number() would round
 * them to 100000000000000000. In BalanceText, 0.1 + 0.2 is 0.30000000000000004, so its two sides
 * differ by a rounding error rather than a real balance, and a null debit stands beside a credit
 * of 25,000.
 */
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

      <AppText style={{ marginTop: 32, fontWeight: '700' }}>DiscountFields</AppText>
      <Discount />

      <AppText style={{ marginTop: 32, marginBottom: 8, fontWeight: '700' }}>BalanceText</AppText>
      <BalanceText debit={1_500_000} credit={400_000} style={{ fontSize: 14 }} />
      <BalanceText debit={0.1 + 0.2} credit={0.3} style={{ fontSize: 14 }} />
      <BalanceText debit={null} credit={25_000} style={{ fontSize: 14 }} />

      <AppText style={{ marginTop: 32, marginBottom: 8, fontWeight: '700' }}>SignedAmountText</AppText>
      <SignedAmountText style={{ fontSize: 14 }}>{1_100_000}</SignedAmountText>
      <SignedAmountText style={{ fontSize: 14 }}>{-25_000}</SignedAmountText>
    </ScrollView>
  );
}
