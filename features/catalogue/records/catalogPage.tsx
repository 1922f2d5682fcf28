import type { ComponentType } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import type { Catalog } from '@/api/catalogue';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { selectedCatalog } from '@/session/selectedCatalog';
import { EmptyList } from '@/ui/lists/EmptyList';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

interface CatalogPageProps {
  catalog: Catalog;
  /** The props of the page's frame. */
  header: { navigation: AppNavigation; title: string };
}

/** A page of the selected catalogue. Empty if another business is selected while it is open. */
export const catalogPage = (title: TextKey, Page: ComponentType<CatalogPageProps>) =>
  observer(function CatalogPage() {
    const { t } = useTranslation();
    const header = { navigation: useNavigation<AppNavigation>(), title: t(title) };
    const catalog = selectedCatalog();
    if (catalog) return <Page key={catalog._id} catalog={catalog} header={header} />;
    return (
      <SafeScreen {...header} style={{ alignItems: 'center', justifyContent: 'center' }}>
        <EmptyList imageSource={noItemsPicture()} title={t('nothingToShow')} />
      </SafeScreen>
    );
  });
