import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { financialYearTitle, UNLIMITED_FY_TO_DATE } from '@/features/accounting/shared/financialYears';
import { YearNote } from '@/features/accounting/shared/years/OutsideYearNote';
import { doYearsOverlap } from '@/features/accounting/shared/years/isOutsideYear';
import { DateRangeFields } from '@/ui/dates/DateRangeFields';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { ChartSourceForm } from './ChartSourceForm';
import type { useNewYear } from './useNewYear';

interface NewYearFieldsProps extends Pick<ReturnType<typeof useNewYear>, 'year' | 'change' | 'chart'> {
  /** Stands between the two dates. */
  separator?: string;
}

/** The name of a new year, its first and last day, and where its accounts come from. */
export const NewYearFields = observer(function NewYearFields({ year, change, chart, separator }: NewYearFieldsProps) {
  const { t } = useTranslation();
  // Only a warning: a year with wrong dates can only be replaced by one that overlaps it.
  const overlapped =
    year.fromDate && year.toDate
      ? businessStore.financialYears.find(
          (one) => one.toDate && one.toDate !== UNLIMITED_FY_TO_DATE && doYearsOverlap(one, year),
        )
      : undefined;
  return (
    <>
      <FloatingLabelInput
        required
        placeholder={t('title')}
        value={year.title}
        onChangeText={(title) => change({ title })}
      />
      <DateRangeFields
        fromTitle={t('fromDate')}
        tillTitle={t('toDate')}
        separator={separator}
        shouldNotNull
        from={year.fromDate}
        till={year.toDate}
        setFrom={(fromDate) => change({ fromDate: fromDate ?? undefined })}
        setTill={(toDate) => change({ toDate: toDate ?? undefined })}
      />
      {overlapped ? <YearNote>{`${t('YEAR_OVERLAPS')}: ${financialYearTitle(overlapped)}`}</YearNote> : null}
      <ChartSourceForm chart={chart} />
    </>
  );
});
