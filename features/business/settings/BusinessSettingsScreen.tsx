import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { AddBusinessFirst } from '@/ui/pages/AddBusinessFirst';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { SimpleScreenContainer } from '@/ui/pages/frames/SimpleScreenContainer';
import { Loading } from '@/ui/waiting/Loading';
import { BusinessExit } from './BusinessExit';
import { SettingsGroup, SettingsGroups } from './SettingsGroups';
import { useLoadedSettings } from './useLoadedSettings';

/** How the selected business numbers, writes and taxes its documents, and the way out of it. */
export default observer(function BusinessSettingsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { selectedBusinessId } = businessStore;
  const { isLoaded, hasFailed, retry } = useLoadedSettings();
  if (!selectedBusinessId) return <AddBusinessFirst title={t('BUSINESS_SETTINGS')} />;
  return (
    <SimpleScreenContainer navigation={navigation} title={t('BUSINESS_SETTINGS')} style={{ padding: 16, gap: 32 }}>
      {hasFailed ? (
        <LoadFailed onRetry={retry} />
      ) : isLoaded ? (
        // A new key for each business, as the rows keep the settings that they start with.
        <SettingsGroups key={selectedBusinessId} />
      ) : (
        <Loading />
      )}
      <SettingsGroup title={t('BUSINESS_MANAGEMENT')}>
        <BusinessExit />
      </SettingsGroup>
    </SimpleScreenContainer>
  );
});
