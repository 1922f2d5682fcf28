import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ClientPickerModal } from '@/features/customers/shared/ClientPickerModal';
import { FieldButton } from '@/ui/buttons/FieldButton';
import { SelectField } from '@/ui/choices/SelectField';
import { DateRangeFields } from '@/ui/dates/DateRangeFields';
import { SETTLEMENTS, type HistoryFilter } from './historyFilter';

interface HistoryFilterFieldsProps {
  filter: HistoryFilter;
  onChange: (part: Partial<HistoryFilter>) => void;
  narrowedBy: 'settlement' | 'customer';
  isLoading: boolean;
}

/** Of which days a history is, and of whom. */
export const HistoryFilterFields = observer(function HistoryFilterFields({
  filter,
  onChange,
  narrowedBy,
  isLoading,
}: HistoryFilterFieldsProps) {
  const { t } = useTranslation();
  const [customerName, setCustomerName] = useState('');
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <View style={{ paddingHorizontal: 16, paddingBottom: 16 }}>
      <DateRangeFields
        isFromRequired
        hideNextDays
        deactive={isLoading}
        from={filter.fromDate}
        till={filter.toDate}
        setFrom={(fromDate) => onChange({ fromDate })}
        setTill={(toDate) => onChange({ toDate })}
      />
      {narrowedBy === 'settlement' ? (
        <SelectField
          selectorTitle={t('SELL_TYPE')}
          items={SETTLEMENTS}
          defaultValue={filter.type}
          handleSelect={(_, index) => onChange({ type: SETTLEMENTS[index] })}
        />
      ) : (
        <FieldButton
          title={customerName || t('SELECT_CUSTOMER')}
          icon="chevron-down"
          onPress={() => !isLoading && setIsChoosing(true)}
          style={{ marginTop: 16 }}
        />
      )}
      {isChoosing ? (
        <ClientPickerModal
          isModalVisible
          hideCreate
          setIsModalVisible={setIsChoosing}
          setSelectedCustomer={({ _id, customerDisplayName }) => {
            setCustomerName(customerDisplayName);
            onChange({ customerId: _id });
          }}
        />
      ) : null}
    </View>
  );
});
