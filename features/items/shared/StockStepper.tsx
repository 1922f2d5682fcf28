import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { fixRounding } from '@/ui/amounts/fixRounding';
import { IconButton } from '@/ui/buttons/IconButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';

interface StockStepperProps {
  /** As it was typed. */
  value: string;
  onChangeText: (text: string) => void;
  hasError?: boolean;
  /** Writes what it is into the field, where no heading above does. */
  hasLabel?: boolean;
}

/** A stock that is typed, or counted up and down by one. It can't be counted below 0. */
export function StockStepper({ value, onChangeText, hasError, hasLabel }: StockStepperProps) {
  const { t } = useTranslation();
  const step = (by: 1 | -1) => onChangeText(String(fixRounding(Number(value) + by, 2)));
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 16 }}>
      <IconButton icon="plus-square" label={t('addOne')} onPress={() => step(1)} />
      <FloatingLabelInput
        placeholder={hasLabel ? t('quantityStock') : undefined}
        accessibilityLabel={hasLabel ? undefined : t('quantityStock')}
        keyboardType="decimal-pad"
        value={value}
        onChangeText={onChangeText}
        hasError={hasError}
        containerStyle={{ flex: 1, marginTop: 0 }}
        style={{ textAlign: 'center' }}
      />
      <IconButton icon="minus-square" label={t('takeOne')} disabled={!(Number(value) >= 1)} onPress={() => step(-1)} />
    </View>
  );
}
