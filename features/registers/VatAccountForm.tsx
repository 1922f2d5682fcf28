import { useState } from 'react';
import { View } from 'react-native';
import type { VatAccount } from '@/api/registers';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { isPercent } from '@/ui/amounts/checks';
import { DarkButton } from '@/ui/buttons/DarkButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { Loading } from '@/ui/waiting/Loading';
import { useRegisterForm } from './useRegisterForm';

/**
 * A VAT account of the selected business as it is being written, a new one without `opened`. `onSaved` is not called for a
 * user who has left the form.
 */
export function useVatAccountForm(onSaved: (vatRate: number) => void, opened?: VatAccount) {
  const [vatName, setVatName] = useState(opened?.vatName ?? '');
  const [vatRate, setVatRate] = useState(String(opened?.vatRate ?? ''));
  const { isBusy, submit } = useRegisterForm('VAT', () => onSaved(Number(vatRate)));
  return {
    vatName,
    setVatName,
    vatRate,
    setVatRate,
    isComplete: vatName !== '' && isPercent(vatRate),
    isBusy,
    save: () =>
      void submit({
        form: { companyId: businessStore.selectedBusinessId, vatName, vatRate: Number(vatRate) },
        opened,
      }),
  };
}

interface VatAccountFieldsProps {
  form: ReturnType<typeof useVatAccountForm>;
  /** Documents have been written with the rate. */
  hasFixedRate?: boolean;
}

/** Its name and its rate. */
export function VatAccountFields({ form, hasFixedRate = false }: VatAccountFieldsProps) {
  const { t } = useTranslation();
  const { vatName, setVatName, vatRate, setVatRate } = form;
  const [hasError, setHasError] = useState(false);
  return (
    <>
      <FloatingLabelInput placeholder={t('VAT_TITLE')} required value={vatName} onChangeText={setVatName} />
      <FloatingLabelInput
        placeholder={t('VAT_PERCENT')}
        required
        keyboardType="decimal-pad"
        unit="%"
        value={vatRate}
        onChangeText={setVatRate}
        onFocus={() => setHasError(false)}
        onBlur={() => setHasError(!isPercent(vatRate))}
        hasError={hasError}
        errorText={t('INVALID_VAT_RATE')}
        disabled={hasFixedRate}
      />
    </>
  );
}

interface VatAccountFormProps {
  form: ReturnType<typeof useVatAccountForm>;
  /** Already translated. */
  actionTitle: string;
}

/** The fields with their button, for a sheet or a dialog. */
export const VatAccountForm = ({ form, actionTitle }: VatAccountFormProps) => (
  <View>
    <VatAccountFields form={form} />
    <View style={{ marginTop: 16 }}>
      {form.isBusy ? <Loading /> : <DarkButton title={actionTitle} deactive={!form.isComplete} onPress={form.save} />}
    </View>
  </View>
);
