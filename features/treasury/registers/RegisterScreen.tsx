import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { AccountingBankAccount, CashAccount, PettyCashAccount } from '@/api/registers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { accountTypePath, useAccountTypePrefixes } from '@/features/accounting/shared/accountTypePrefixes';
import type { WrittenRegister } from '@/features/registers/RegisterForm';
import { registers, useRegister, type RegisterRecord } from '@/features/registers/registers';
import type { TreasuryRoutes } from '@/features/treasury/treasuryRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { RegisterCard } from './RegisterCard';
import { RegisterPage } from './RegisterPage';
import { registerOf, registerPages } from './registerPages';

type Row = RegisterRecord<WrittenRegister>;

/** The selected business's bank accounts, cash boxes or petty cash. */
export default observer(function RegisterScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<TreasuryRoutes>>();
  const { name: route } = useRoute<RouteProp<TreasuryRoutes>>();
  const type = registerOf(route);
  const { titleOf, createTitle } = registers[type];
  const register = useRegister(type);
  const prefixes = useAccountTypePrefixes();
  const reload = () => {
    if (prefixes.error) void prefixes.refetch();
    return register.refetch();
  };

  const edit = (record: Row) => {
    if (type === 'BANK') navigation.navigate('EditBankScreen', { selectedBank: record as AccountingBankAccount });
    else if (type === 'CASH') navigation.navigate('EditCashScreen', { selectedCash: record as CashAccount });
    else navigation.navigate('EditPettyCashScreen', { selectedPettyCash: record as PettyCashAccount });
  };
  const openHistory = (record: Row) => {
    const path = accountTypePath(type);
    if (!path) return;
    navigation.navigate('BookKeepingStack', {
      screen: 'AccountDetailsScreen',
      params: {
        slug: `${path}/${record.accCode}`,
        name: titleOf(record as never),
        register: registerPages[type].inReports,
      },
    });
  };

  return (
    <RegisterPage
      navigation={navigation}
      title={t(registerPages[type].listTitle)}
      register={register}
      reload={reload}
      renderRow={(record: Row) => <RegisterCard record={record} onPress={openHistory} onEditPress={edit} />}
      emptyText={type === 'BANK' ? t('NO_ENTRIES') : undefined}
      createTitle={t(createTitle)}
      onCreate={() => navigation.navigate(registerPages[type].create)}
    />
  );
});
