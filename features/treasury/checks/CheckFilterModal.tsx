import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';
import type { Check } from '@/api/checks';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useFormState } from '@/core/useFormState';
import { PersonFilterField } from '@/features/customers/shared/PersonFilterField';
import { useRegister } from '@/features/registers/registers';
import { useCheckStatuses } from '@/features/treasury/useCheckStatuses';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { withChosen } from '@/ui/choices/withChosen';
import { DateRangeFields } from '@/ui/dates/DateRangeFields';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { Heading } from '@/ui/text/Heading';
import { bankAccountLabel } from './bankAccountLabel';
import { checksInitialFilters, type CheckFilters } from './checkFilters';
import { FramedChoice } from './FramedChoice';

interface CheckFilterModalProps {
  isModalVisible: boolean;
  type: Check['type'];
  /** What the sheet starts from each time it opens. */
  initialFilters: CheckFilters;
  onClose: () => void;
  /** Receives what was set; hiding the sheet is up to whoever opened it. */
  onApply: (filters: CheckFilters) => void;
}

interface Sources {
  banks: ReturnType<typeof useRegister<'BANK'>>;
  statuses: ReturnType<typeof useCheckStatuses>;
}

/** Narrows a list of cheques. Mount it with the list, so that its choices are loaded before it opens. */
export const CheckFilterModal = observer(function CheckFilterModal({
  isModalVisible,
  ...sheet
}: CheckFilterModalProps) {
  const banks = useRegister('BANK');
  const statuses = useCheckStatuses(sheet.type);
  return isModalVisible ? <FilterSheet {...sheet} banks={banks} statuses={statuses} /> : null;
});

const FilterSheet = observer(function FilterSheet({
  type,
  initialFilters,
  onClose,
  onApply,
  banks,
  statuses,
}: Omit<CheckFilterModalProps, 'isModalVisible'> & Sources) {
  const { t } = useTranslation();
  const { formState: filters, updateFormState: change } = useFormState(initialFilters);
  const isReceived = type === 'RECEIVED';
  const labels = new Map(banks.records?.map((bank) => [bank._id, bankAccountLabel(bank)]));
  const accounts = withChosen([...labels.keys()], filters.bankAccountId);
  const labelOf = (id: string) => labels.get(id) ?? filters.bankLabel;

  const text = (field: 'search' | 'checkNumber' | 'issuerText', placeholder: string) => (
    <FloatingLabelInput
      placeholder={placeholder}
      value={filters[field]}
      onChangeText={(typed) => change({ [field]: typed })}
      enDigits={field === 'checkNumber'}
    />
  );
  return (
    <BottomSheetModal
      hasCloseBtn
      hasOwnScroll
      fixedHeight
      modalHeight="90%"
      label={t('filter')}
      onModalClose={onClose}
      style={{ padding: 16 }}
    >
      <Heading style={{ marginEnd: 40 }}>{t('filter')}</Heading>
      <ScrollView keyboardShouldPersistTaps="handled" style={{ flex: 1 }} contentContainerStyle={{ paddingBottom: 16 }}>
        {text('search', t('search'))}
        {text('checkNumber', t('number'))}
        <PersonFilterField
          title={t(isReceived ? 'SELECT_ISSUER' : 'SELECT_RECEIVER')}
          customerId={filters.customerId}
          name={filters.customerDisplayName}
          onChange={({ _id, customerDisplayName }) => change({ customerId: _id, customerDisplayName })}
        />
        <FramedChoice
          title={t('BANK')}
          items={accounts.map(labelOf)}
          chosen={accounts.indexOf(filters.bankAccountId)}
          onChoose={(place) => change({ bankAccountId: accounts[place], bankLabel: labelOf(accounts[place]) })}
          onClear={() => change({ bankAccountId: '', bankLabel: '' })}
          source={banks}
        />
        <FramedChoice
          title={t('status')}
          items={statuses.statuses}
          chosen={statuses.statuses.findIndex((status) => status === filters.status)}
          onChoose={(place) => change({ status: statuses.statuses[place] })}
          onClear={() => change({ status: '' })}
          source={statuses}
        />
        {isReceived ? text('issuerText', t('issuerBank')) : null}
        <DateRangeFields
          title={t('dueDate')}
          from={filters.dueDateFrom}
          till={filters.dueDateTo}
          setFrom={(dueDateFrom) => change({ dueDateFrom })}
          setTill={(dueDateTo) => change({ dueDateTo })}
          style={{ marginTop: 24 }}
        />
        <DateRangeFields
          title={t(isReceived ? 'receivedDate' : 'issuedDate')}
          from={filters.receivedDateFrom}
          till={filters.receivedDateTo}
          setFrom={(receivedDateFrom) => change({ receivedDateFrom })}
          setTill={(receivedDateTo) => change({ receivedDateTo })}
          style={{ marginTop: 24 }}
        />
      </ScrollView>
      <ButtonRow style={{ paddingVertical: 12 }}>
        <SecondaryButton title={t('clear')} onPress={() => onApply(checksInitialFilters)} />
        <PrimaryButton title={t('apply')} onPress={() => onApply(filters)} />
      </ButtonRow>
    </BottomSheetModal>
  );
});
