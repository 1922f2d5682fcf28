import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import type { VatAccount } from '@/api/registers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useAccountTypePrefixes } from '@/features/accounting/shared/accountTypePrefixes';
import type { JournalRoutes } from '@/features/journal/journalRoutes';
import { useVatAccounts } from '@/features/registers/vatAccounts';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { RecordCard } from '@/ui/cards/RecordCard';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List } from '@/ui/lists/List';
import { useRefresh } from '@/ui/lists/useRefresh';
import { ownDirection } from '@/ui/look/leftToRight';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';

/** The selected business's VAT accounts. */
export default observer(function VatScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<JournalRoutes>>();
  const { queryKey, vatList, isLoading, hasFailed, refetch } = useVatAccounts();
  // Loads where each type's accounts stand in the chart, for screens that book on them.
  useAccountTypePrefixes();
  return (
    <ScreenContainer
      navigation={navigation}
      title={t('VAT_LIST')}
      hasFlatlist
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton title={t('CREATE_VAT')} onPress={() => navigation.navigate('CreateVatScreen')} />
        </View>
      }
    >
      <List
        data={vatList}
        newRowsOf={queryKey}
        keyExtractor={({ _id }) => _id}
        isLoading={isLoading}
        hasFailed={hasFailed}
        onRetry={() => void refetch()}
        {...useRefresh(refetch)}
        renderItem={({ item }) => (
          <VatCard vatAccount={item} onEditPress={() => navigation.navigate('EditVatScreen', { selectedVat: item })} />
        )}
        contentContainerStyle={{ flexGrow: 1, gap: 12, padding: 16 }}
        emptyState={<EmptyPage title={t('nothingToShow')} />}
      />
    </ScreenContainer>
  );
});

const VatCard = observer(function VatCard({
  vatAccount: { vatName, vatRate, description },
  onEditPress,
}: {
  vatAccount: VatAccount;
  onEditPress: () => void;
}) {
  const { t } = useTranslation();
  return (
    <RecordCard>
      <View style={{ flex: 1, gap: 4 }}>
        <AppText style={{ fontSize: 14, fontWeight: '700' }}>{vatName}</AppText>
        <AppText style={{ fontSize: 12 }}>{`${vatRate}%`}</AppText>
        {description ? (
          <AppText style={{ fontSize: 12 }}>{`${t('description')}: ${ownDirection(description)}`}</AppText>
        ) : null}
      </View>
      <IconButton icon="edit" label={`${t('edit')}, ${vatName}`} onPress={onEditPress} />
    </RecordCard>
  );
});
