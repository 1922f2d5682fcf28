/*
 * Lets the user pick a VAT rate, create a new VAT account and type the item's government id. The
 * form stores the rate itself in taxable, not an account, so the selected entry is looked up again
 * from the rate at each drawing. Picking from the list and creating an account both end in choose.
 * A failed load adds a retry row above the field, and the other fields stay usable.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { findVatAccount } from '@/features/figures/documentLines';
import { withNoVat } from '@/features/figures/vat';
import { CreateVatAccountSheet } from '@/features/registers/CreateVatAccountSheet';
import { useVatAccounts } from '@/features/registers/vatAccounts';
import { VatRateNotice } from '@/features/registers/VatRateNotice';
import { CollapsibleSection } from '@/ui/cards/CollapsibleSection';
import { Line } from '@/ui/cards/Line';
import { SelectField } from '@/ui/choices/SelectField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { RetryRow } from '@/ui/lists/RetryRow';
import { AppText } from '@/ui/text/AppText';
import type { FormSectionProps } from './formSection';

/** The VAT that invoices add, and the number by which the tax office knows the item. */
export const ItemVatSection = observer(function ItemVatSection({
  isExpanded,
  onToggle,
  formState: { taxable, govId },
  updateFormState,
}: FormSectionProps) {
  const { t } = useTranslation();
  const { vatList, hasFailed, refetch } = useVatAccounts();
  /** A rate of 0 may mean that nobody has chosen one. */
  const [isChosen, setIsChosen] = useState(Number(taxable) !== 0);
  const [isCreating, setIsCreating] = useState(false);
  // Sets the flag along with the rate, because picking 0 on an item whose rate is already 0 would
  // otherwise leave no trace of the choice.
  const choose = (vatRate: number) => {
    setIsChosen(true);
    updateFormState({ taxable: vatRate });
  };
  // The field's titles, its selected index and the lookup in handleSelect all use this one list.
  // An index from vatList could point to a different rate.
  const rates = withNoVat(vatList);
  // False until a rate is chosen, which matches no entry, so findIndex gives -1 and a new item
  // with rate 0 shows nothing selected. Afterwards the entry is matched by identity, so the
  // account has to be an object out of rates.
  const account = isChosen && findVatAccount(taxable, rates);
  return (
    <CollapsibleSection title={t('VAT')} icon="tax" isExpanded={isExpanded} onToggle={onToggle}>
      <AppText style={{ fontSize: 12 }}>{t('ITEM_VAT_DESCRIPTION')}</AppText>
      {hasFailed ? <RetryRow text={t('VAT_NOT_LOADED')} onRetry={() => void refetch()} /> : null}
      <SelectField
        selectorTitle={t('SELECT_VAT_RATE')}
        items={rates.map(({ vatRate }) => String(vatRate))}
        defaultValueByIndex={rates.findIndex((one) => one === account)}
        handleSelect={(_, index) => choose(rates[index].vatRate)}
        createTitle={t('CREATE_VAT_ACCOUNT')}
        handleCreate={() => setIsCreating(true)}
      />
      <VatRateNotice rate={taxable} vatList={vatList} />
      <Line style={{ marginTop: 24, marginBottom: 8 }} />
      <FloatingLabelInput
        placeholder={t('ITEM_GOV_ID')}
        helperText={t('ITEM_GOV_ID_HELPER')}
        keyboardType="numeric"
        value={govId}
        onChangeText={(text) => updateFormState({ govId: text })}
      />
      {isCreating ? <CreateVatAccountSheet setIsModalVisible={setIsCreating} onVatCreated={choose} /> : null}
    </CollapsibleSection>
  );
});
