import { useTranslation } from '@/core/translations/LanguageProvider';
import { DateRangeFields } from '@/ui/dates/DateRangeFields';

interface DateFilters {
  createDateFrom: number | null;
  createDateTo: number | null;
  dueDateFrom: number | null;
  dueDateTo: number | null;
}

interface DocumentDateFiltersProps {
  filters: DateFilters;
  change: (changes: Partial<DateFilters>) => void;
  /** What the second date is; without it, when the documents are due. */
  dueTitle?: string;
}

/** When the documents of a list were written, and when they are due. */
export function DocumentDateFilters({ filters, change, dueTitle }: DocumentDateFiltersProps) {
  const { t } = useTranslation();
  return (
    <>
      <DateRangeFields
        title={t('createDate')}
        from={filters.createDateFrom}
        till={filters.createDateTo}
        setFrom={(createDateFrom) => change({ createDateFrom })}
        setTill={(createDateTo) => change({ createDateTo })}
      />
      <DateRangeFields
        title={dueTitle ?? t('dueDate')}
        from={filters.dueDateFrom}
        till={filters.dueDateTo}
        setFrom={(dueDateFrom) => change({ dueDateFrom })}
        setTill={(dueDateTo) => change({ dueDateTo })}
        style={{ marginTop: 24 }}
      />
    </>
  );
}
