import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { t } from '@/core/translations/LanguageProvider';
import { ChoiceField } from '@/ui/choices/ChoiceField';
import { DateRangeFields } from '@/ui/dates/DateRangeFields';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { FilterPage } from '@/ui/pages/frames/FilterPage';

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

interface VoucherSearchPageProps extends Omit<ComponentProps<typeof FilterPage>, 'title' | 'hasErrors'> {
  description: string;
  setDescription: (text: string) => void;
  /** The numbers of the first and the last voucher, as typed. */
  from: string;
  till: string;
  setFrom: (text: string) => void;
  setTill: (text: string) => void;
}

/** The page on which vouchers are searched for: by a word, by their numbers, and by what the children ask. */
export function VoucherSearchPage({
  description,
  setDescription,
  from,
  till,
  setFrom,
  setTill,
  children,
  ...page
}: VoucherSearchPageProps) {
  const number = { keyboardType: 'number-pad' } as const;
  return (
    <FilterPage {...page} title={t('SEARCH_VOUCHERS')}>
      <FloatingLabelInput placeholder={t('description')} value={description} onChangeText={setDescription} />
      <View style={{ flexDirection: 'row', gap: 12 }}>
        <View style={{ flex: 1 }}>
          <FloatingLabelInput {...number} placeholder={t('VOUCHER_NUMBER_FROM')} value={from} onChangeText={setFrom} />
        </View>
        <View style={{ flex: 1 }}>
          <FloatingLabelInput {...number} placeholder={t('VOUCHER_NUMBER_TO')} value={till} onChangeText={setTill} />
        </View>
      </View>
      {children}
    </FilterPage>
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
    title={t('date')}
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
      choices={{ date: 'createDate', VOUCHER_NUMBER: numberField }}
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
