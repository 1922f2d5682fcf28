/*
 * Draws a translated "coming soon" title and text in the standard screen container, for routes
 * that lead nowhere else yet.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { EmptyList } from '@/ui/lists/EmptyList';
import type { AppNavigation } from './pageNavigation';
import { ScreenContainer } from './frames/ScreenContainer';

/** Stands in a route whose screen has not been built. */
export default function PlaceholderScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  // Where `canGoBack()` is false, as on the very first route, `noBack` becomes true.
  return (
    <ScreenContainer navigation={navigation} title={t('COMING_SOON')} noBack={!navigation.canGoBack()}>
      <EmptyList title={t('AREA_COMING_SOON')} />
    </ScreenContainer>
  );
}
