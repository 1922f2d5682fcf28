import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { AppText } from '@/ui/text/AppText';

interface FieldProps {
  value: string;
  onChangeText: (text: string) => void;
}

const typedByHand = { autoComplete: 'off', autoCorrect: false, textContentType: 'none' } as const;

/** A number that nobody else may see, nor the device remember. */
export function SecretField({ title, ...field }: FieldProps & { title: string; maxLength?: number }) {
  return (
    <FloatingLabelInput
      {...field}
      {...typedByHand}
      placeholder={title}
      required
      secureTextEntry
      hideEye
      keyboardType="numeric"
    />
  );
}

/** The expiry date as it is printed on the card. */
export function ExpiryFields({ month, year }: { month: FieldProps; year: FieldProps }) {
  const { t } = useTranslation();
  const box = { ...typedByHand, required: true, maxLength: 2, keyboardType: 'number-pad' } as const;
  return (
    <View style={{ marginTop: 16 }}>
      <AppText>{t('EXP_DATE')}</AppText>
      <View style={{ flexDirection: 'row', gap: 16 }}>
        <FloatingLabelInput {...box} {...month} placeholder={t('MONTH')} containerStyle={{ flex: 1 }} />
        <FloatingLabelInput {...box} {...year} placeholder={t('YEAR')} containerStyle={{ flex: 1 }} />
      </View>
    </View>
  );
}
