import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { AccountingBankAccount, CashAccount, PettyCashAccount } from '@/api/registers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { accountTypePath, useAccountTypePrefixes } from '@/features/accounting/shared/accountTypePrefixes';
import { registers, useRegister, type RegisterRecord } from '@/features/accounting/shared/registers';
import type { WrittenRegister } from '@/features/accounting/shared/registerForms/RegisterForm';
import type { TreasuryRoutes } from '@/features/treasury/treasuryRoutes';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import { useRefresh } from '@/ui/lists/useRefresh';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { useOnReturn } from '@/ui/pages/useOnReturn';
import { Loading } from '@/ui/waiting/Loading';
import { RegisterCard } from './RegisterCard';
import { registerOf, registerPages } from './registerPages';

/** The selected business's bank accounts, cash boxes or petty cash. */
export default observer(function RegisterScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<TreasuryRoutes>>();
  const { name: route } = useRoute<RouteProp<TreasuryRoutes>>();
  const type = registerOf(route);
  const { titleOf, createTitle } = registers[type];
  const { records, isFetching, error, refetch } = useRegister(type);
  const prefixes = useAccountTypePrefixes();
  const reload = () => {
    if (prefixes.error) void prefixes.refetch();
    return refetch();
  };
  useOnReturn(reload);
  const refresh = useRefresh(reload);

  const edit = (record: RegisterRecord<WrittenRegister>) => {
    if (type === 'BANK') navigation.navigate('EditBankScreen', { selectedBank: record as AccountingBankAccount });
    else if (type === 'CASH') navigation.navigate('EditCashScreen', { selectedCash: record as CashAccount });
    else navigation.navigate('EditPettyCashScreen', { selectedPettyCash: record as PettyCashAccount });
  };
  const openHistory = (record: RegisterRecord<WrittenRegister>) => {
    const path = accountTypePath(type);
    if (!path) return;
    navigation.navigate('BookKeepingStack', {
      screen: 'AccountDetailsScreen',
      params: { slug: `${path}/${record.accCode}`, name: titleOf(record as never) },
    });
  };

  return (
    <ScreenContainer
      navigation={navigation}
      title={t(registerPages[type].listTitle)}
      hasFlatlist
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton title={t(createTitle)} onPress={() => navigation.navigate(registerPages[type].create)} />
        </View>
      }
    >
      {isFetching ? (
        <Loading />
      ) : (
        <List
          data={records}
          keyExtractor={({ _id }) => _id}
          hasFailed={error !== null}
          failure={error?.message}
          onRetry={() => void reload()}
          {...refresh}
          renderItem={({ item }) => <RegisterCard record={item} onPress={openHistory} onEditPress={edit} />}
          contentContainerStyle={{ flexGrow: 1, gap: 12, padding: 16 }}
          emptyState={
            <View style={{ flex: 1, alignItems: 'center', justifyContent: type === 'BANK' ? 'center' : undefined }}>
              {type === 'BANK' ? (
                <EmptyList title={t('NO_ENTRIES')} />
              ) : (
                <EmptyList isFullWidth imageSource={noItemsPicture()} title={t('nothingToShow')} />
              )}
            </View>
          }
        />
      )}
    </ScreenContainer>
  );
});
