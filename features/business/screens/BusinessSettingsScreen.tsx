import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { businessStore } from '@/app/stores/business';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { BusinessExit } from '@/features/business/components/settings/BusinessExit';
import { SettingsGroup, SettingsGroups } from '@/features/business/components/settings/SettingsGroups';
import { useLoadedSettings } from '@/features/business/hooks/useLoadedSettings';
import { AddBusinessFirst } from '@/ui/AddBusinessFirst';
import { EmptyList } from '@/ui/EmptyList';
import { Loading } from '@/ui/Loading';
import type { AppNavigation } from '@/ui/pageNavigation';
import { SecondaryButton } from '@/ui/SecondaryButton';
import { SimpleScreenContainer } from '@/ui/SimpleScreenContainer';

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
        <View style={{ gap: 24, paddingVertical: 48 }}>
          <EmptyList title={t('problem')} />
          <SecondaryButton title={t('RETRY')} onPress={retry} />
        </View>
      ) : isLoaded ? (
        // The rows begin with what is stored for this business.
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
