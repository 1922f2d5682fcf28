import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { InAppWebPage } from '@/ui/pages/frames/InAppWebPage';

/** The general rules, from the website. */
export function RulesPanel() {
  const { t } = useTranslation();
  return <InAppWebPage url={`${preferencesStore.websiteUrl}/rules`} label={t('PELORA_RULES')} />;
}
