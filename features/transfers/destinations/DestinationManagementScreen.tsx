import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { DestinationType } from '@/api/bankTransfers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DestinationBook } from '@/features/transfers/shared/DestinationBook';
import { useDestinationBook } from '@/features/transfers/shared/useDestinationBook';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { createTopTabs } from '@/ui/tabs/topTabs';

const DestinationList = observer(function DestinationList({ type }: { type: DestinationType }) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<TransferRoutes>>();
  const book = useDestinationBook(type);
  return (
    <View style={{ flex: 1, paddingTop: 8 }}>
      <View style={{ flex: 1 }}>
        <DestinationBook book={book} />
      </View>
      {book.isLoading ? null : (
        <View style={{ padding: 16 }}>
          <PrimaryButton title={t('ADD')} onPress={() => navigation.navigate('DestinationCreateScreen', { type })} />
        </View>
      )}
    </View>
  );
});

const Cards = () => <DestinationList type="CARD" />;
const Deposits = () => <DestinationList type="DEPOSIT" />;
const Ibans = () => <DestinationList type="IBAN" />;

const Tabs = createTopTabs<{
  DestinationManagementCards: undefined;
  DestinationManagementDeposits: undefined;
  DestinationManagementIbans: undefined;
}>();

const tabOf = {
  CARD: 'DestinationManagementCards',
  DEPOSIT: 'DestinationManagementDeposits',
  IBAN: 'DestinationManagementIbans',
} as const;

/** The cards, deposits and IBANs that the business has saved to send money to. */
export default observer(function DestinationManagementScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<TransferRoutes>>();
  const { type = 'CARD' } = useRoute<RouteProp<TransferRoutes, 'DestinationManagementScreen'>>().params ?? {};
  const { minor } = preferencesStore.NEWCOLORS;
  return (
    <SafeScreen navigation={navigation} title={t('CONTACT_BOOK')}>
      <Tabs.Navigator
        initialRouteName={tabOf[type]}
        isLazy
        inactiveColor={minor}
        indicatorStyle={{ backgroundColor: minor }}
      >
        <Tabs.Screen name="DestinationManagementCards" component={Cards} options={{ title: t('CARD') }} />
        <Tabs.Screen name="DestinationManagementDeposits" component={Deposits} options={{ title: t('DEPOSIT') }} />
        <Tabs.Screen name="DestinationManagementIbans" component={Ibans} options={{ title: t('IBAN_') }} />
      </Tabs.Navigator>
    </SafeScreen>
  );
});
