import { useQuery } from '@tanstack/react-query';
import { businessStore } from '@/core/stores/business';
import { getSelectedLangProps } from '@/features/business/shared/documentLanguage';
import { useCompanyLanguages } from '@/features/business/shared/useCompanyLanguages';
import { useBusinessSettings } from '@/session/useBusinessSettings';

/**
 * What every document is written with, whatever it is about; nothing as long as a part of it is on its way. The font is
 * larger than most areas, so it is loaded here. For observers.
 */
export function useDocumentLook() {
  const { isLoading: isWaiting } = useCompanyLanguages(true);
  const hasSettings = useBusinessSettings();
  const { data: font } = useQuery({
    queryKey: ['documentFont'],
    queryFn: async () => (await import('@/assets/pdfFont')).PDF_FONT_WOFF_DATA_URI,
    staleTime: 'static',
  });
  const { selectedBusinessSettings: settings, selectedBusinessData: business } = businessStore;
  if (isWaiting || !hasSettings || !font || !business) return undefined;
  // Copied, as the document reads them for thousands of amounts, and a store would track each access.
  return { font, settings: { ...settings }, business, language: getSelectedLangProps() };
}
