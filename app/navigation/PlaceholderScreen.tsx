import { useNavigation, useRoute } from '@react-navigation/native';
import { EmptyList } from '@/ui/EmptyList';
import { ScreenContainer } from '@/ui/ScreenContainer';
import type { AppNavigation } from '@/ui/pageNavigation';
import { useTranslation } from '@/app/translations/LanguageProvider';

/** Stands in a route whose area has not been built. */
export default function PlaceholderScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const route = useRoute();
  return (
    <ScreenContainer navigation={navigation} title={t('COMING_SOON')} noBack={!navigation.canGoBack()}>
      <EmptyList title={t('AREA_COMING_SOON')} title2={route.name} />
    </ScreenContainer>
  );
}
