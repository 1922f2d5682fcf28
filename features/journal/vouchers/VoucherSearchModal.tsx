import { useState } from 'react';
import { View } from 'react-native';
import type { TagValue } from '@/api/analyticalTags';
import type { VoucherKind } from '@/api/vouchers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PostingDateFields, SortingFields, VoucherSearchPage } from '@/features/journal/shared/SearchFields';
import type { BookSearchProps } from '@/features/journal/shared/useBookList';
import { TagChips } from '@/features/journal/tags/TagChips';
import { ChoiceField } from '@/ui/choices/ChoiceField';
import { CompactDropdown } from '@/ui/choices/CompactDropdown';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { AppText } from '@/ui/text/AppText';
import { DEFAULT_VOUCHER_FILTERS, voucherQuery, type VoucherFilters } from './voucherFilters';

/** What each choice asks for. Its name is its text key. */
const kinds = {
  ALL: '',
  REGULAR: 'REGULAR',
  OPENNING_BALANCE: 'OPENNING_BALANCE',
  CLOSING_BALANCE: 'CLOSING_BALANCE',
  DRAFT: 'DRAFT',
  CLOSING_TEMPORARY_ACCOUNTS: 'CLOSING_TEMPORARY_ACCOUNTS',
} as const satisfies Record<VoucherKind | 'ALL', VoucherKind | ''>;
const reviews = { ALL: '', YES: 'true', NO: 'false' } as const;

/** Narrows and orders a list of vouchers. */
export const VoucherSearchModal = whileOpen(function VoucherSearchModal({
  onModalClose,
  filters: initial,
  handleFilter,
}: BookSearchProps<VoucherFilters>) {
  const { t } = useTranslation();
  const { border } = preferencesStore.NEWCOLORS;
  const [filters, setFilters] = useState(initial);
  const change = (changes: Partial<VoucherFilters>) => setFilters((before) => ({ ...before, ...changes }));
  const toggle = ({ _id, name }: TagValue) => {
    const isChosen = filters.tagValueIds.includes(_id);
    change({
      tagValueIds: isChosen ? filters.tagValueIds.filter((id) => id !== _id) : [...filters.tagValueIds, _id],
      tagValues: isChosen ? filters.tagValues.filter((one) => one._id !== _id) : [...filters.tagValues, { _id, name }],
    });
  };
  return (
    <VoucherSearchPage
      onClose={onModalClose}
      onClear={voucherQuery(filters) ? () => setFilters(DEFAULT_VOUCHER_FILTERS) : undefined}
      onApply={() => handleFilter(filters)}
      description={filters.description}
      setDescription={(description) => change({ description })}
      from={filters.numberFrom}
      till={filters.numberTo}
      setFrom={(numberFrom) => change({ numberFrom })}
      setTill={(numberTo) => change({ numberTo })}
    >
      <View
        style={{
          minHeight: 48,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          gap: 16,
          marginTop: 16,
          paddingHorizontal: 16,
          borderWidth: 1,
          borderRadius: 10,
          borderColor: border,
        }}
      >
        <AppText style={{ fontSize: 14 }}>{t('VOUCHER_KIND')}</AppText>
        <View style={{ flexShrink: 1 }}>
          <CompactDropdown
            label={t('VOUCHER_KIND')}
            items={Object.keys(kinds)}
            defaultValueByIndex={Object.values(kinds).indexOf(filters.voucherKind)}
            handleSelect={(kind) => change({ voucherKind: kinds[kind as keyof typeof kinds] })}
          />
        </View>
      </View>
      <PostingDateFields filters={filters} change={change} />
      <ChoiceField<VoucherFilters['reviewRequired']>
        title={t('REVIEW_REQUIRED')}
        choices={reviews}
        value={filters.reviewRequired}
        onChange={(reviewRequired) => change({ reviewRequired })}
      />
      <View style={{ gap: 12, marginVertical: 20 }}>
        <AppText style={{ fontSize: 14, fontWeight: '700' }}>{t('ANALYTICAL_TAGS')}</AppText>
        <TagChips isSelected={({ _id }) => filters.tagValueIds.includes(_id)} onToggle={toggle} />
      </View>
      <SortingFields numberField="number" filters={filters} change={change} />
    </VoucherSearchPage>
  );
});
