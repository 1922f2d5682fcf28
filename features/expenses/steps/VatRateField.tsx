import { observer } from 'mobx-react-lite';
import type { VatAccount } from '@/api/registers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import { SelectField } from '@/ui/choices/SelectField';
import { noteUnderField } from '@/ui/fields/noteUnderField';
import { RetryRow } from '@/ui/lists/RetryRow';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';

interface VatRateFieldProps {
  /** The VAT account that is chosen now. */
  account: Pick<VatAccount, '_id'> | undefined;
  setVatAccCode: (code: VatAccount['accCode']) => void;
}

/** Chooses a VAT account by its rate. Without such accounts it says why an amount with VAT has a VAT of 0. */
export const VatRateField = observer(function VatRateField({ account, setVatAccCode }: VatRateFieldProps) {
  const { t } = useTranslation();
  const { vatList, isVatListLoading, hasVatListFailed, fetchVatList } = useExpense();
  if (hasVatListFailed) return <RetryRow text={t('VAT_NOT_LOADED')} onRetry={fetchVatList} />;
  if (isVatListLoading) return <Loading small height={64} />;
  if (vatList.length === 0) {
    return (
      <AppText style={[noteUnderField, { color: preferencesStore.NEWCOLORS.neutralDarker }]}>
        {t('VAT_NOT_SET_APART')}
      </AppText>
    );
  }
  return (
    <SelectField
      selectorTitle={t('SELECT_VAT_RATE')}
      items={vatList.map(({ vatRate }) => String(vatRate))}
      defaultValueByIndex={vatList.findIndex(({ _id }) => _id === account?._id)}
      handleSelect={(_rate, place) => setVatAccCode(vatList[place].accCode)}
    />
  );
});
