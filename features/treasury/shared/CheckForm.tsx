import { useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Check } from '@/api/checks';
import type { Customer } from '@/api/customers';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SubLedgerPicker } from '@/features/accounting/shared/SubLedgerPicker';
import { useRegister, type RegisterRecord } from '@/features/registers/registers';
import { amountText } from '@/ui/amounts/businessCurrency';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { FieldButton } from '@/ui/buttons/FieldButton';
import { SelectField } from '@/ui/choices/SelectField';
import { DateField } from '@/ui/dates/DateField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { ReadOnlyRow } from '@/ui/fields/ReadOnlyRow';
import { AttachmentUploader } from '@/ui/files/AttachmentUploader';
import { RetryRow } from '@/ui/lists/RetryRow';
import { firstStatuses } from './checkSteps';
import { amountErrorOfCheck, type CheckFormValue } from './newCheck';

interface CheckFormProps {
  mode: 'create' | 'edit';
  value: CheckFormValue;
  /** Receives the fields that changed; the owner lays them over its value. */
  onChange: (changed: Partial<CheckFormValue>) => void;
  typeLocked?: boolean;
  /** The name of a person who can't be changed. */
  counterpartyReadOnlyLabel?: string;
  amountLockedFromPayment?: boolean;
  amountLockedInEdit?: boolean;
}

const types: Check['type'][] = ['RECEIVED', 'ISSUED'];

/** All that a cheque says. */
export const CheckForm = observer(function CheckForm({
  mode,
  value,
  onChange,
  typeLocked,
  counterpartyReadOnlyLabel,
  amountLockedFromPayment,
  amountLockedInEdit,
}: CheckFormProps) {
  const { t } = useTranslation();
  const [open, setOpen] = useState<'CUSTOMER' | 'BANK'>();
  const isReceived = value.type === 'RECEIVED';
  const isNew = mode === 'create';
  const { records: banks = [], error: banksError, refetch: loadBanks } = useRegister('BANK');
  const bank = banks.find(({ _id }) => _id === value.bankAccountId);
  const statuses = firstStatuses[value.type];
  const error = amountErrorOfCheck(value);

  // These fields mean something else for the other type. They are kept, in case the user returns to it.
  const ofOtherType = useRef<Partial<CheckFormValue>>({});
  const chooseType = (type: Check['type']) => {
    if (type === value.type) return;
    const { status, bankAccountId, issuerBank, issuerBranch, sendToBankDate } = value;
    const nothing = { status: type, bankAccountId: '', issuerBank: '', issuerBranch: '', sendToBankDate: null };
    onChange({ type, ...nothing, ...ofOtherType.current });
    ofOtherType.current = { status, bankAccountId, issuerBank, issuerBranch, sendToBankDate };
  };

  const text = (field: 'number' | 'issuerBank' | 'issuerBranch' | 'description', label: TextKey, required = false) => (
    <FloatingLabelInput
      placeholder={t(label)}
      required={required}
      value={value[field]}
      onChangeText={(typed) => onChange({ [field]: typed })}
      multiline={field === 'description'}
      numberOfLines={field === 'description' ? 3 : undefined}
      enDigits={field === 'number'}
    />
  );
  const date = (field: 'receivedDate' | 'dueDate' | 'sendToBankDate', label: TextKey, required = false) => (
    <DateField
      title={t(label)}
      required={required}
      value={value[field]}
      setDatePicked={(picked) => onChange({ [field]: picked })}
    />
  );

  return (
    <View>
      {typeLocked ? null : (
        <SelectField
          selectorTitle={t('CHECK_TYPE')}
          items={types}
          defaultValueByIndex={types.indexOf(value.type)}
          handleSelect={(_type, place) => chooseType(types[place])}
        />
      )}
      {counterpartyReadOnlyLabel || !isNew ? (
        <ReadOnlyRow title={t('CHECK_PARTY')} value={counterpartyReadOnlyLabel ?? value.customerDisplayName} />
      ) : (
        <FieldButton
          title={value.customerDisplayName || t('CHOOSE_PERSON')}
          required={!value.customerDisplayName}
          icon="client-search"
          onPress={() => setOpen('CUSTOMER')}
          style={{ marginTop: 16 }}
        />
      )}
      {text('number', 'CHECK_NUMBER', true)}
      {amountLockedFromPayment || amountLockedInEdit ? (
        <ReadOnlyRow title={t('amount')} value={amountText(value.amount)} />
      ) : (
        <FormattedAmountInput
          placeholder={t('amount')}
          required
          value={value.amount}
          onChangeText={(amount) => onChange({ amount })}
          hasError={error !== undefined}
          errorText={error && t(error)}
        />
      )}
      {isReceived ? null : (
        <FieldButton
          title={bank?.accountName ?? t('CHOOSE_CHECK_BANK_ACCOUNT')}
          required={!bank}
          icon="chevron-down"
          onPress={() => setOpen('BANK')}
          style={{ marginTop: 16 }}
        />
      )}
      {/* Else the account on which the cheque is drawn seems to be missing. */}
      {banksError && !isReceived && value.bankAccountId && !bank ? (
        <RetryRow text={t(banksError.message)} onRetry={() => void loadBanks()} />
      ) : null}
      {text('issuerBank', 'issuerBank', isReceived)}
      {text('issuerBranch', 'issuerBranch')}
      {date('receivedDate', isReceived ? 'receivedDate' : 'CHECK_ISSUED_DATE', true)}
      {date('dueDate', 'dueDate', true)}
      {isNew ? (
        <SelectField
          selectorTitle={t('status')}
          items={statuses}
          defaultValueByIndex={statuses.indexOf(value.status)}
          handleSelect={(_status, place) => onChange({ status: statuses[place] })}
          containerStyle={{ marginTop: 16 }}
        />
      ) : null}
      {isReceived ? date('sendToBankDate', 'sendToBankDate') : null}
      {text('description', 'description')}
      <AttachmentUploader
        attachmentTitle={t('attachments')}
        uploadTitle={t('attachments')}
        attachments={value.newAttachments}
        setAttachments={(newAttachments) => onChange({ newAttachments })}
        currentAttachments={value.currentAttachments}
        setCurrentAttachments={(currentAttachments) => onChange({ currentAttachments })}
        style={{ marginTop: 16 }}
      />
      {open ? (
        <SubLedgerPicker
          key={open}
          accountType={open}
          onClose={() => setOpen(undefined)}
          onPick={({ record, title, accCode }) => {
            setOpen(undefined);
            if (open === 'BANK') {
              const { _id: bankAccountId, bankName: issuerBank } = record as RegisterRecord<'BANK'>;
              // Replaces the bank's name, unless the user has typed it.
              const isTyped = value.issuerBank && value.issuerBank !== bank?.bankName;
              onChange({ bankAccountId, ...(!isTyped && { issuerBank }) });
            } else {
              onChange({
                customerId: (record as Customer)._id,
                customerDisplayName: title,
                customerAccCode: accCode,
              });
            }
          }}
        />
      ) : null}
    </View>
  );
});
