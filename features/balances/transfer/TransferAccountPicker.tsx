import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import type { AccountType } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SubLedgerPicker } from '@/features/accounting/shared/SubLedgerPicker';
import { FieldButton } from '@/ui/buttons/FieldButton';
import { SelectField } from '@/ui/choices/SelectField';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { emptyTransferLine, transferTypes, type TransferLine, type TransferType } from './transfer';

interface TransferAccountPickerProps {
  viValues: TransferLine;
  setViValues: (line: TransferLine) => void;
}

/** Chooses an account of the business: first its type, then the very cash box, bank account or petty cash. */
export const TransferAccountPicker = observer(function TransferAccountPicker({
  viValues,
  setViValues,
}: TransferAccountPickerProps) {
  const { t } = useTranslation();
  const { accountTypePrefixes } = businessStore;
  const [type, setType] = useState<AccountType>();
  const [isOpen, setIsOpen] = useState(false);
  const { selectedAccountTitle, accountSlug2 } = viValues;

  const chooseType = (name: string) => {
    if (name === type) return;
    const prefix = accountTypePrefixes.find((one) => one.name === name);
    const levels = prefix?.value.split('/') ?? [];
    if (!prefix || levels.length !== 4) {
      setType(undefined);
      setViValues(emptyTransferLine);
      ToastItAlert(t('problem'));
      return;
    }
    const [generalType, subsidiaryType, detailedType, accountSlug] = levels;
    setType(prefix.name);
    setViValues({
      ...emptyTransferLine,
      ...{ generalType, subsidiaryType, detailedType, accountSlug },
      type: transferTypes.find((one) => one === prefix.name),
      defaultDebitCredit: 'DEBIT',
      selectedAccountTitle: prefix.name,
    });
  };
  const openList = () => {
    if (!type) ToastItAlert(t('SELECT_ACCOUNT_TYPE_FIRST'));
    else if (transferTypes.includes(type as TransferType)) setIsOpen(true);
    else setViValues(emptyTransferLine);
  };

  return (
    <View style={{ flexDirection: 'row', gap: 8, marginTop: 16 }}>
      <SelectField
        selectorTitle={t('ACCOUNT_TYPE')}
        items={accountTypePrefixes.map(({ name }) => name)}
        handleSelect={chooseType}
        containerStyle={{ flex: 1, width: undefined, marginTop: 0 }}
      />
      <FieldButton
        title={selectedAccountTitle && accountSlug2 ? t(selectedAccountTitle) : t('CHOOSE_ACCOUNT')}
        icon="chevron-down"
        onPress={openList}
        style={[{ flex: 1 }, !type && { backgroundColor: preferencesStore.NEWCOLORS.neutralBody }]}
      />
      {isOpen ? (
        <SubLedgerPicker
          accountType={type as TransferType}
          onPick={({ accCode, title }) => {
            setIsOpen(false);
            setViValues({ ...viValues, accountSlug2: String(accCode), selectedAccountTitle: title });
          }}
          onClose={(isGivenUp) => {
            setIsOpen(false);
            if (isGivenUp) setViValues({ ...viValues, accountSlug2: '', selectedAccountTitle: '' });
          }}
        />
      ) : null}
    </View>
  );
});
