/*
 * Shows the app's text fields in their many states: empty, filled, required, wrong, disabled,
 * multi-line and secret. The fields are controlled, so typing needs somewhere to keep the text,
 * and useValue provides that as a pair of props ready to spread. Floating and Labeled wrap a field
 * together with its own useValue; the other fields take theirs from TextFieldsSection or have a
 * fixed value or none. Error states are fixed props, so typing does not clear them.
 */
import { useState, type ComponentProps } from 'react';
import { ScrollView, View } from 'react-native';
import { say } from '@/showcase/Group';
import { CardNumberInput } from '@/ui/fields/CardNumberInput';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { FloatingSearchInput } from '@/ui/fields/FloatingSearchInput';
import { IbanInput } from '@/ui/fields/IbanInput';
import { InputWithButton } from '@/ui/fields/InputWithButton';
import { LabeledInput } from '@/ui/fields/LabeledInput';
import { PrefixedInput } from '@/showcase/parked/kit/PrefixedInput';
import { SearchInput } from '@/ui/fields/SearchInput';
import { AppText } from '@/ui/text/AppText';

/**
 * Adds the starting text to a field's own props. It is optional, and a number is allowed as well
 * as a string.
 */
type Kept<P> = P & { initial?: string | number };

/**
 * The two returned names are the prop names of the fields, so the result can be spread as it is.
 * The argument counts on the first render alone; a later change to it does not reset what has been
 * typed.
 */
function useValue(initial: string | number = '') {
  const [value, onChangeText] = useState<string | number>(initial);
  return { value, onChangeText };
}

/**
 * Each use is a component with its own state, so typing in one field does not draw the whole
 * section again. It must stay at module level: defined inside the section it would be a new
 * component type on every render and lose its text and focus. The kept value is spread last and so
 * wins over a value in props, and initial is taken out so that it does not reach the input.
 */
const Floating = ({ initial, ...props }: Kept<ComponentProps<typeof FloatingLabelInput>>) => (
  <FloatingLabelInput {...props} {...useValue(initial)} />
);
/**
 * The prefix is a separate prop and not part of the text: the mobile field shows "+98" and keeps
 * just the ten digits 9121234567, which is what maxLength 10 allows for.
 */
const Labeled = ({ initial, ...props }: Kept<ComponentProps<typeof LabeledInput>>) => (
  <LabeledInput {...props} {...useValue(initial)} />
);

/**
 * Holds the values of fields that have no wrapper, so a key typed in one of these draws the
 * section again. keyboardShouldPersistTaps lets a button in the scroll view take a tap while the
 * keyboard is open; by default the first tap would just close the keyboard.
 */
export function TextFieldsSection() {
  const search = useValue();
  // Starts filled so that the search box has something to clear; its handleClose empties it
  // through onChangeText.
  const foundSearch = useValue(say('Invoice', 'فاکتور'));
  const boxSearch = useValue();
  // Kept here because the button depends on it too: it is inactive while the text is empty, and
  // pressing it empties the text again, as if the label had been created.
  const newLabel = useValue();
  const slug = useValue('my-shop');
  // A full card number: 16 digits in four groups, 19 characters with the dashes. The field starts
  // with the dashes already in place.
  const card = useValue('6037-9912-3456-7890');
  // Six digits, cut off in the second group, to go with the error about 16 digits. The error is
  // set by hand and not worked out from this value.
  const shortCard = useValue('6104-33');
  // A full-length IBAN: the letters IR and 24 digits, 26 characters in all. Here the country
  // letters are part of the value, unlike in the LabeledInput sample, where IR is a prefix.
  const iban = useValue('IR820540102680020817909002');
  // The same field with nothing typed, to compare the placeholder with the filled state above it.
  const emptyIban = useValue();
  return (
    <ScrollView contentContainerStyle={{ padding: 16, paddingBottom: 80 }} keyboardShouldPersistTaps="handled">
      <AppText style={{ fontWeight: '700' }}>FloatingLabelInput</AppText>
      <Floating placeholder={say('First name', 'نام')} required />
      <Floating placeholder={say('Last name', 'نام خانوادگی')} initial={say('Karimi', 'کریمی')} required />
      <Floating
        placeholder={say('Email', 'ایمیل')}
        initial="sara@"
        keyboardType="email-address"
        hasError
        errorText={say('Enter a valid email', 'ایمیل درست نیست')}
      />
      <Floating placeholder={say('Password', 'رمز عبور')} initial="secret12" secureTextEntry />
      <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
        <Floating
          placeholder={say('Discount', 'تخفیف')}
          initial="12.5"
          unit="%"
          keyboardType="decimal-pad"
          widthPercentage={48}
        />
        <Floating
          placeholder={say('Business economic code', 'شماره اقتصادی کسب‌وکار')}
          keyboardType="number-pad"
          widthPercentage={48}
        />
      </View>
      <Floating
        placeholder={say('Quantity', 'تعداد')}
        initial="0"
        keyboardType="numeric"
        helperText={say('Select a lone zero and type over it', 'صفر تنها با لمس انتخاب می‌شود')}
      />
      <Floating
        placeholder={say('National ID', 'کد ملی')}
        label={say('10 digits', '۱۰ رقم')}
        hasSearchButton
        handleSearch={() => undefined}
        keyboardType="number-pad"
      />
      <Floating placeholder={say('Address', 'نشانی')} multiline numberOfLines={3} />
      <Floating placeholder={say('Role', 'نقش')} initial={say('Accountant', 'حسابدار')} disabled />
      <Floating placeholder={say('Phone', 'تلفن')} disabled />
      <Floating
        placeholder={say('Email', 'ایمیل')}
        keyboardType="email-address"
        initial="maryam.hosseini.accounting@toranj-trading-company.example"
        disabled
      />

      <AppText style={{ marginTop: 32, marginBottom: 16, fontWeight: '700' }}>LabeledInput</AppText>
      <View style={{ gap: 16 }}>
        <Labeled
          placeholder={say('Mobile number', 'شماره موبایل')}
          prefix="+98"
          shouldBeLTR
          required
          keyboardType="numeric"
          maxLength={10}
          initial="9121234567"
        />
        <Labeled placeholder={say('IBAN', 'شماره شبا')} prefix="IR" shouldBeLTR keyboardType="numeric" />
        <Labeled
          placeholder={say('Web address', 'نشانی وب')}
          prefix="pelora.ir/"
          initial="my shop"
          hasError
          errorText={say('Use letters, digits and dashes', 'فقط حرف، عدد و خط تیره')}
        />
        <Labeled
          placeholder={say('Mobile number', 'شماره موبایل')}
          prefix="+98"
          shouldBeLTR
          disabled
          initial="9121234567"
        />
        <Labeled placeholder={say('City', 'شهر')} />
      </View>

      <AppText style={{ marginTop: 32, fontWeight: '700' }}>CardNumberInput, IbanInput</AppText>
      <CardNumberInput {...card} placeholder={say('Card number', 'شماره کارت')} />
      <CardNumberInput
        {...shortCard}
        placeholder={say('Card number', 'شماره کارت')}
        hasError
        errorText={say('A card number has 16 digits', 'شماره کارت 16 رقم دارد')}
      />
      <IbanInput {...iban} placeholder={say('IBAN', 'شماره شبا')} />
      <IbanInput {...emptyIban} placeholder={say('IBAN', 'شماره شبا')} />

      <AppText style={{ marginTop: 32, fontWeight: '700' }}>FloatingSearchInput</AppText>
      <FloatingSearchInput
        {...search}
        placeholder={say('Search customers', 'جست‌وجوی مشتری')}
        hasSearchButton
        returnKeyType="search"
      />

      <AppText style={{ marginTop: 32, marginBottom: 16, fontWeight: '700' }}>SearchInput</AppText>
      <View style={{ gap: 16 }}>
        <SearchInput {...boxSearch} placeholder={say('Search items', 'جست‌وجوی کالا')} automatedSearch />
        <SearchInput
          {...foundSearch}
          placeholder={say('Search', 'جست‌وجو')}
          automatedSearch
          handleClose={() => foundSearch.onChangeText('')}
        />
        <SearchInput placeholder={say('Search items', 'جست‌وجوی کالا')} />
      </View>

      <AppText style={{ marginTop: 32, fontWeight: '700' }}>InputWithButton</AppText>
      <InputWithButton
        {...newLabel}
        placeholder={say('Create a label', 'برچسب تازه')}
        btnName="plus-square"
        isBtnDeactive={!newLabel.value}
        onPress={() => newLabel.onChangeText('')}
      />
      <InputWithButton placeholder={say('Create a label', 'برچسب تازه')} btnName="plus-square" value="VIP" />
      <InputWithButton placeholder={say('Create a label', 'برچسب تازه')} btnName="plus-square" value="VIP" isLoading />

      <AppText style={{ marginTop: 32, marginBottom: 16, fontWeight: '700' }}>PrefixedInput</AppText>
      <View style={{ gap: 16 }}>
        <PrefixedInput {...slug} placeholder={say('Shop address', 'نشانی فروشگاه')} example="https://pelora.ir/" />
        <PrefixedInput
          placeholder={say('Shop address', 'نشانی فروشگاه')}
          value="a b"
          hasError
          errorText={say('No blanks, please', 'فاصله نگذارید')}
        />
        <PrefixedInput placeholder={say('Access code', 'کد دسترسی')} value="12345" secureTextEntry />
      </View>
    </ScrollView>
  );
}
