import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { PersonBalance } from '@/api/payments';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BalanceRoutes } from '@/features/balances/balanceRoutes';
import { ClientCard } from '@/features/customers/shared/ClientCard';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { phoneNumbers } from '@/ui/look/leftToRight';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import type { BalanceKind } from './peopleBalanceQueries';

interface DebtorCreditorCardProps {
  customerData: PersonBalance;
  variant?: BalanceKind;
  /** Leads to the person's page, where no `onSelect` takes the person. */
  navigation?: StackNavigation<BalanceRoutes>;
  onSelect?: (customerData: PersonBalance) => void;
}

/** Somebody who owes the business, or whom it owes, and how much. */
export const DebtorCreditorCard = observer(function DebtorCreditorCard({
  customerData,
  variant = 'receivable',
  navigation,
  onSelect = () => navigation?.navigate('DebitorCreditorDetailsScreen', { customerData, variant }),
}: DebtorCreditorCardProps) {
  const { t } = useTranslation();
  const { currentBalance, mobile, phone } = customerData;
  return (
    <ClientCard
      clientData={customerData}
      onPress={onSelect}
      detail={
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 }}>
          {currentBalance > 0 ? (
            <CurrencyText style={{ fontSize: 12 }}>{currentBalance}</CurrencyText>
          ) : (
            <AppText style={{ fontSize: 12 }}>{t(variant === 'payable' ? 'OWED_NOTHING' : 'OWES_NOTHING')}</AppText>
          )}
          {/* Two people may have one name. */}
          <AppText style={{ fontSize: 12, color: preferencesStore.NEWCOLORS.darkGray }}>
            {phoneNumbers(mobile || phone)}
          </AppText>
        </View>
      }
    />
  );
});
