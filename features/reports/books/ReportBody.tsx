import type { ReactNode } from 'react';
import { View } from 'react-native';
import { t } from '@/core/translations/LanguageProvider';
import type { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import type { useBookReport } from '@/features/reports/shared/useBookReport';
import { EmptyList } from '@/ui/lists/EmptyList';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import { Loading } from '@/ui/waiting/Loading';

/** Says that a report has nothing to show. */
export const EmptyReport = () => (
  <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 }}>
    <EmptyList imageSource={noItemsPicture()} title={t('nothingToShow')} />
  </View>
);

interface ReportBodyProps {
  year: ReturnType<typeof useScreenYear>;
  report: Pick<ReturnType<typeof useBookReport>, 'isFetching' | 'error' | 'refetch'>;
  isEmpty: boolean;
  children: ReactNode;
}

/** A report once it is there. Figures that may be out of date are neither shown nor handed on. */
export function ReportBody({ year, report, isEmpty, children }: ReportBodyProps) {
  if (report.isFetching || year.isLoadingYears) return <Loading />;
  if (report.error) return <LoadFailed failure={report.error.message} onRetry={() => void report.refetch()} />;
  // If the years couldn't be loaded, the selector above tells so.
  if (!year.selectedFY && year.yearSelector) return null;
  return isEmpty ? <EmptyReport /> : children;
}
