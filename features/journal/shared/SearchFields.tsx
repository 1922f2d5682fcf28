import { View } from 'react-native';
import { t } from '@/core/translations/LanguageProvider';
import { ChoiceField } from '@/ui/choices/ChoiceField';
import { DateRangeFields } from '@/ui/dates/DateRangeFields';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';

interface Sorting<Field extends string> {
  /** The server's own order when empty. */
  sortBy: '' | Field;
  order: 'desc' | 'asc';
}

interface Dates {
  createDateFrom: number | null;
  createDateTo: number | null;
}

const orders = { desc: 'desc', asc: 'asc' } as const;

/** The numbers of the first and the last voucher, as typed. */
export function NumberRangeFields(props: {
  from: string;
  till: string;
  setFrom: (text: string) => void;
  setTill: (text: string) => void;
}) {
  const field = { keyboardType: 'decimal-pad' } as const;
  return (
    <View style={{ flexDirection: 'row', gap: 12 }}>
      <View style={{ flex: 1 }}>
        <FloatingLabelInput
          {...field}
          placeholder={t('VOUCHER_NUMBER_FROM')}
          value={props.from}
          onChangeText={props.setFrom}
        />
      </View>
      <View style={{ flex: 1 }}>
        <FloatingLabelInput
          {...field}
          placeholder={t('VOUCHER_NUMBER_TO')}
          value={props.till}
          onChangeText={props.setTill}
        />
      </View>
    </View>
  );
}

/** The first and the last day of what is searched. */
export const PostingDateFields = ({
  filters,
  change,
}: {
  filters: Dates;
  change: (changes: Partial<Dates>) => void;
}) => (
  <DateRangeFields
    title={t('createDate')}
    separator="-"
    from={filters.createDateFrom}
    till={filters.createDateTo}
    setFrom={(createDateFrom) => change({ createDateFrom })}
    setTill={(createDateTo) => change({ createDateTo })}
    style={{ marginTop: 20 }}
  />
);

/** In which order the rows come: by their date, or by `numberField`. */
export const SortingFields = <Field extends string>({
  numberField,
  filters,
  change,
}: {
  numberField: Field;
  filters: Sorting<Field | 'createDate'>;
  change: (changes: Partial<Sorting<Field | 'createDate'>>) => void;
}) => (
  <>
    <ChoiceField<Field | 'createDate' | ''>
      title={t('sortBy')}
      choices={{ createDate: 'createDate', VOUCHER_NUMBER: numberField }}
      value={filters.sortBy || 'createDate'}
      onChange={(sortBy) => change({ sortBy })}
    />
    <ChoiceField<'desc' | 'asc'>
      title={t('SORT_ORDER')}
      choices={orders}
      value={filters.order}
      onChange={(order) => change({ order })}
    />
  </>
);
