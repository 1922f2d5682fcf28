import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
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
      <ChartSourceForm chart={chart} />
    </>
  );
});
