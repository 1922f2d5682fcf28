import type { ReactNode } from 'react';
import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import type { FinancialYear } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { financialYearTitle } from '@/features/accounting/shared/financialYears';
import { usualFinancialYear } from '@/features/accounting/shared/yearRecords';
import { noteUnderField } from '@/ui/fields/noteUnderField';
import { AppText } from '@/ui/text/AppText';
import { isOutsideYear } from './isOutsideYear';
import { newestYearsQuery } from './useNewestYears';

/** Shown under a field: why a record doesn't fit into the books of a year. */
export const YearNote = observer(function YearNote({ children }: { children: ReactNode }) {
  return <AppText style={[noteUnderField, { color: preferencesStore.NEWCOLORS.errorRed }]}>{children}</AppText>;
});

interface OutsideYearNoteProps {
  date: number | null;
  /** The year for whose books the record is meant; without it, the one in which the business works. */
  year?: FinancialYear;
}

/**
 * Stands under the date of a new record, and says so where the financial year doesn't hold it: its reports would miss it.
 * Before that it asks whether the business works in another year by now, as it does soon after a year has turned.
 */
export const OutsideYearNote = observer(function OutsideYearNote({
  date,
  year = usualFinancialYear(),
}: OutsideYearNoteProps) {
  const { t } = useTranslation();
  const isOutside = Boolean(year && date && isOutsideYear(year, date));
  const newest = useQuery({
    ...newestYearsQuery(businessStore.selectedBusinessId),
    enabled: isOutside,
    staleTime: 0,
  });
  if (!isOutside || newest.isFetching) return null;
  return <YearNote>{`${t('SERVER_DATE_OUTSIDE_YEAR')}: ${financialYearTitle(year)}`}</YearNote>;
});
