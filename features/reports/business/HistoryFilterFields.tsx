/*
 * Shows the fields that narrow a history: a range of days, and either the kind of settlement or a
 * customer. The filter itself belongs to the parent; each field reports only the part that it
 * changes, and shows the new value once the parent passes it back.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PersonFilterField } from '@/features/customers/shared/PersonFilterField';
import { SelectField } from '@/ui/choices/SelectField';
import { DateRangeFields } from '@/ui/dates/DateRangeFields';
import { SETTLEMENTS, type HistoryFilter } from './historyFilter';

interface HistoryFilterFieldsProps {
  filter: HistoryFilter;
  /**
   * Receives only the changed fields, so the parent has to merge them into the filter it holds.
   */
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
  // The filter is given only the customer's id, so the name to display is kept here. It starts
  // empty and is lost when the component unmounts.
  const [customerName, setCustomerName] = useState('');
  // The settlement is looked up by its index, so the options and the lookup must use the same list
  // in the same order.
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
        <PersonFilterField
          title={t('SELECT_CUSTOMER')}
          customerId={filter.customerId}
          name={customerName}
          deactive={isLoading}
          onChange={({ _id, customerDisplayName }) => {
            // Name and id are set together, so the name shown belongs to the customer filtered by.
            setCustomerName(customerDisplayName);
            onChange({ customerId: _id });
          }}
        />
      )}
    </View>
  );
});
