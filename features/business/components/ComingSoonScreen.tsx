import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { EmptyList } from '@/ui/EmptyList';
import type { AppNavigation } from '@/ui/pageNavigation';
import { ScreenContainer } from '@/ui/ScreenContainer';

/** Stands in a route whose screen has not been built. */
export default function ComingSoonScreen() {
  const { t } = useTranslation();
  return (
    <ScreenContainer navigation={useNavigation<AppNavigation>()} title={t('COMING_SOON')}>
      <EmptyList title={t('AREA_COMING_SOON')} />
    </ScreenContainer>
  );
}
