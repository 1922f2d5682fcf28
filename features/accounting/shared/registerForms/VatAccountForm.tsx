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

interface VatAccountFormProps {
  /** The account to change; a new one without it. */
  vatAccount?: VatAccount;
  /** Closes whatever holds the form. It is not called for a user who has left it. */
  onSaved: (vatRate: number) => void;
}

/** The name and the rate of a VAT account of the selected business, for a sheet, a dialog or a page. */
export function VatAccountForm({ vatAccount, onSaved }: VatAccountFormProps) {
  const { t } = useTranslation();
  const [vatName, setVatName] = useState(vatAccount?.vatName ?? '');
  const [vatRate, setVatRate] = useState(String(vatAccount?.vatRate ?? ''));
  const [hasError, setHasError] = useState(false);
  const { isBusy, submit } = useRegisterForm('VAT', () => onSaved(Number(vatRate)));

  const handleSave = () =>
    submit({
      form: { companyId: businessStore.selectedBusinessId, vatName, vatRate: Number(vatRate) },
      opened: vatAccount,
    });

  return (
    <View>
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
      />
      <View style={{ marginTop: 16 }}>
        {isBusy ? (
          <Loading />
        ) : (
          <DarkButton
            title={t(vatAccount ? 'UPDATE' : 'CREATE')}
            deactive={!vatName || !isPercent(vatRate)}
            onPress={handleSave}
          />
        )}
      </View>
    </View>
  );
}
