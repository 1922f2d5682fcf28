import { useState } from 'react';
import { useQuery } from '@tanstack/react-query';
import { getTaxTypes } from '@/api/company';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { isPercent } from '@/ui/amounts/checks';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { Loading } from '@/ui/waiting/Loading';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { DropdownLine } from '@/ui/choices/DropdownLine';
import { SettingsDialog, type SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';
import { useSettingsSave } from './useSettingsSave';

interface TaxForm {
  taxType: string;
  percent: string;
}

function storedTax(): TaxForm {
  const { taxType, taxOverallBillPercent } = businessStore.selectedBusinessSettings;
  return { taxType, percent: String(taxOverallBillPercent || '') };
}

const toSettings = ({ taxType, percent }: TaxForm) => ({
  taxType,
  taxOverallBillPercent: taxType === 'PER_ITEM' ? 0 : Number(percent),
});

/** No percent counts as 0. */
const isComplete = ({ taxType, percent }: TaxForm) => taxType === 'PER_ITEM' || !percent || isPercent(percent);

export const TaxTypesModal = whileOpen(function TaxTypesModal(dialog: SettingsDialogProps) {
  const { t } = useTranslation();
  const [form, setForm] = useState(storedTax);
  const { isSaving, save } = useSettingsSave(dialog.onModalClose);
  const {
    data: taxTypes = [],
    isFetching,
    isError,
    error,
    refetch,
  } = useQuery({
    queryKey: ['taxTypes'],
    queryFn: async () => (await expectSuccess(getTaxTypes())).items ?? [],
    staleTime: 0,
  });

  const hasError = !isComplete(form);
  const handleSaveTaxTypes = () => {
    if (!hasError) save(toSettings(form));
  };

  return (
    <SettingsDialog onClose={dialog.onModalClose} title={t('itemTax')}>
      {isFetching && taxTypes.length === 0 ? <Loading height={96} /> : null}
      {isError && !isFetching && taxTypes.length === 0 ? (
        <LoadFailed isInset failure={error.message} onRetry={() => void refetch()} />
      ) : null}
      {taxTypes.length > 0 ? (
        <DropdownLine
          isFramed
          title={t('taxType')}
          items={taxTypes}
          defaultValueByIndex={taxTypes.indexOf(form.taxType)}
          handleSelect={(taxType) => setForm({ ...form, taxType })}
        />
      ) : null}
      {taxTypes.length > 0 && form.taxType === 'OVERALL_BILL' ? (
        <FloatingLabelInput
          keyboardType="decimal-pad"
          containerStyle={{ marginTop: 0 }}
          placeholder={t('taxOverallBillPercent')}
          value={form.percent}
          onChangeText={(percent) => setForm({ ...form, percent })}
          hasError={hasError}
          errorText={t('PERCENT_ERROR')}
          helperText={t('OVERALL_BILL_HELPER')}
        />
      ) : null}
      <DialogButtons
        isOutlined
        onSave={taxTypes.length > 0 ? handleSaveTaxTypes : undefined}
        onCancel={dialog.onModalClose}
        isSaving={isSaving}
      />
    </SettingsDialog>
  );
});
