import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FirstBusinessPage } from '@/features/business/shared/FirstBusinessPage';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { MAX_WIDTH } from '@/ui/look/layout';
import { Picture } from '@/ui/look/Picture';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { WaitingScreen } from '@/ui/pages/WaitingScreen';
import { AppText } from '@/ui/text/AppText';
import { CatalogDashboard } from './CatalogDashboard';
import { CatalogQrCodeModal } from './CatalogQrCodeModal';
import { CreateCatalogModal } from './CreateCatalogModal';
import { useCatalogs } from './useCatalogs';

/** The way into the online catalogue: creates the first one, then leads to its pages. */
export default observer(function OnlineCatalogueScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { hasCatalog, isKnown, isLoading, fetchCatalogList } = useCatalogs();
  const [isQrCodeVisible, setIsQrCodeVisible] = useState(false);
  const header = { navigation, title: t('catalogue') };

  if (!businessStore.hasSelectedBusiness) return <FirstBusinessPage title={header.title} />;
  if (isLoading) return <WaitingScreen title="catalogue" />;
  if (!isKnown) {
    return (
      <SafeScreen {...header} style={{ justifyContent: 'center' }}>
        <LoadFailed onRetry={() => void fetchCatalogList()} />
      </SafeScreen>
    );
  }
  if (!hasCatalog) {
    return (
      <ScreenContainer {...header} hasPTR handleRefresh={fetchCatalogList} style={{ justifyContent: 'center' }}>
        <FirstCatalog />
      </ScreenContainer>
    );
  }
  return (
    <SafeScreen {...header}>
      <CatalogDashboard setShowQrModal={setIsQrCodeVisible} />
      {isQrCodeVisible ? <CatalogQrCodeModal setIsModalVisible={setIsQrCodeVisible} /> : null}
    </SafeScreen>
  );
});

const catalogPicture = (): number =>
  preferencesStore.isDarkmode ? require('@/assets/images/catalog-dark.svg') : require('@/assets/images/catalog.svg');

/** Invites the user to create a catalogue. */
const FirstCatalog = observer(function FirstCatalog() {
  const { t } = useTranslation();
  const [isCreating, setIsCreating] = useState(false);
  return (
    <>
      <Picture
        source={catalogPicture()}
        contentFit="contain"
        style={{ alignSelf: 'center', width: '100%', maxWidth: MAX_WIDTH, aspectRatio: 1.73 }}
      />
      <AppText style={{ marginVertical: 24, fontSize: 14, fontWeight: '700', textAlign: 'center' }}>
        {t('CATALOG_DESCRIPTION')}
      </AppText>
      {businessStore.hasAuthority('CREATE_ITEM') ? (
        <PrimaryButton title={t('CREATE_CATALOG')} onPress={() => setIsCreating(true)} />
      ) : null}
      {isCreating ? <CreateCatalogModal onModalClose={() => setIsCreating(false)} /> : null}
    </>
  );
});
