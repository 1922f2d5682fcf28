import { useTranslation } from '@/core/translations/LanguageProvider';
import { ChipRow } from '@/ui/lists/ChipRow';
import { reportPeriods, type PspPeriod } from './pspReports';

interface PeriodChipsProps {
  period: PspPeriod;
  setPeriod: (period: PspPeriod) => void;
}

/** Chooses the days of a report. All of them end today. */
export function PeriodChips({ period, setPeriod }: PeriodChipsProps) {
  const { t } = useTranslation();
  const chips = Object.entries(reportPeriods).map(([key, id]) => ({ id, label: t(key) }));
  return <ChipRow chips={chips} selected={period} onSelect={setPeriod} />;
}
