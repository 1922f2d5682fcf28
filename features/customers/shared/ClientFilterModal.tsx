import { useState } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { DropdownLine } from '@/ui/choices/DropdownLine';
import { DateRangeFields } from '@/ui/dates/DateRangeFields';
import { DialogFrame } from '@/ui/dialogs/DialogFrame';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { Heading } from '@/ui/text/Heading';
import type { ClientFilters } from './clientQueries';

interface ClientFilterModalProps {
  onModalClose: () => void;
  /** What the dialog starts from. It never changes them. */
  filters: ClientFilters;
  /** Receives what was set; hiding the dialog is up to whoever opened it. */
  handleFilter: (filters: ClientFilters) => void;
  handleExport?: (filters: ClientFilters) => void;
  /** For the books, where the list can't be exported. */
  accountingFilter?: boolean;
}

const types = ['ALL', 'INDIVIDUAL', 'BUSINESS'];
const orders = ['desc', 'asc'];
/** The fields that people can be sorted by, each with what it is called. */
export const sortFields: Record<string, string> = {
  createDate: 'createdAt',
  fullName: 'clientName',
  email: 'email',
  phone: 'phone',
  mobile: 'mobile',
};

/** Searches people by all that is known of them. */
export const ClientFilterModal = whileOpen(function ClientFilterModal({
  onModalClose,
  filters: initial,
  handleFilter,
  handleExport,
  accountingFilter,
}: ClientFilterModalProps) {
  const { t } = useTranslation();
  const { primary } = preferencesStore.NEWCOLORS;
  const window = useWindowDimensions();
  const [filters, setFilters] = useState({ ...initial });
  const change = (changes: Partial<ClientFilters>) => setFilters((before) => ({ ...before, ...changes }));
  const field = (name: 'fullName' | 'email' | 'phone' | 'mobile') => ({
    value: filters[name],
    onChangeText: (text: string) => change({ [name]: text }),
  });
  return (
    <DialogFrame
      label={t('SEARCH_PEOPLE')}
      onClose={onModalClose}
      style={{ height: window.height * 0.9, flexShrink: 1, padding: 16 }}
    >
      <Heading size={18} style={{ color: primary }}>
        {t('SEARCH_PEOPLE')}
      </Heading>
      <ScrollView keyboardShouldPersistTaps="handled" style={{ flex: 1, marginVertical: 8 }}>
        <DropdownLine
          title={t('type')}
          items={types}
          defaultValueByIndex={types.indexOf(filters.type || 'ALL')}
          handleSelect={(type, place) => change({ type: place ? type : '' })}
        />
        <FloatingLabelInput placeholder={t('name')} {...field('fullName')} />
        <FloatingLabelInput placeholder={t('email')} keyboardType="email-address" {...field('email')} />
        <FloatingLabelInput placeholder={t('phone')} keyboardType="phone-pad" {...field('phone')} />
        <FloatingLabelInput placeholder={t('mobile')} keyboardType="phone-pad" {...field('mobile')} />
        <DateRangeFields
          title={t('createdAt')}
          separator="-"
          from={filters.createDateFrom}
          till={filters.createDateTo}
          setFrom={(createDateFrom) => change({ createDateFrom })}
          setTill={(createDateTo) => change({ createDateTo })}
          style={{ marginVertical: 20 }}
        />
        <DropdownLine
          title={t('sortBy')}
          items={Object.values(sortFields)}
          defaultValueByIndex={Object.keys(sortFields).indexOf(filters.sortBy)}
          handleSelect={(_label, index) => change({ sortBy: Object.keys(sortFields)[index] })}
        />
        <DropdownLine
          title={t('SORT_ORDER')}
          items={orders}
          defaultValueByIndex={orders.indexOf(filters.order)}
          handleSelect={(order) => change({ order })}
        />
      </ScrollView>
      <ButtonRow style={{ gap: 8 }}>
        <SecondaryButton title={t('cancel')} onPress={onModalClose} />
        {accountingFilter ? null : <SecondaryButton title={t('exportCsv')} onPress={() => handleExport?.(filters)} />}
        <PrimaryButton title={t('apply')} onPress={() => handleFilter(filters)} />
      </ButtonRow>
    </DialogFrame>
  );
});
