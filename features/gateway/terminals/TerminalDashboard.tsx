import { useTranslation } from '@/core/translations/LanguageProvider';
import { EmptyList } from '@/ui/lists/EmptyList';

/** The page of the selected terminal. Not built yet. */
export function TerminalDashboard() {
  const { t } = useTranslation();
  return <EmptyList title={t('AREA_COMING_SOON')} />;
}
