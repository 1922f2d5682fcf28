/*
 * Gathers the banking features into one stack and decides who gets to see which part of it.
 * Screens outside a short list for members are wrapped in a guard when the module loads, and the
 * guard asks the store about the current user. The exported component chooses between this stack
 * and a page saying that the bank session has ended, and changes over as soon as the store does.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { bankingScreens, type BankingRoutes } from '@/features/banking/bankingRoutes';
import { billScreens, type BillRoutes } from '@/features/bills/billRoutes';
import { depositScreens, type DepositRoutes } from '@/features/deposits/depositRoutes';
import { bankVoucherScreens, type BankVoucherRoutes } from '@/features/journal/bankVoucherRoutes';
import { sayadScreens, type SayadRoutes } from '@/features/sayad/sayadRoutes';
import { transferScreens, type TransferRoutes } from '@/features/transfers/transferRoutes';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { stackOf, type Screens } from '@/ui/pages/stackOf';
import { AppText } from '@/ui/text/AppText';

export type BankingStackRoutes = BankingRoutes &
  TransferRoutes &
  DepositRoutes &
  BillRoutes &
  SayadRoutes &
  BankVoucherRoutes;

const screens: Screens<BankingStackRoutes> = {
  ...bankingScreens,
  ...transferScreens,
  ...depositScreens,
  ...billScreens,
  ...sayadScreens,
  ...bankVoucherScreens,
};

/** What other members may open, with whom the owner of the bank account has shared deposits. */
const screensOfMembers = new Set<string>([
  'DepositTransactionScreen',
  'DepositStatementDetailsScreen',
  'DepositDetailsScreen',
  'BankVoucherTypeScreen',
] satisfies (keyof BankingStackRoutes)[]);

/**
 * Only an explicit false counts: while isAdmin is undefined the user is not treated as a member.
 * Being a function, it reads the account selected at the time of the call.
 */
const isMember = () => businessStore.selectedBankDetailsObj.isAdmin === false;

/**
 * Built once, outside the component, because a stack created during rendering would be a new
 * component type each time and lose its pages. A screen missing from the members' list is guarded
 * by default, so a new banking screen stays closed to members until it is listed.
 */
const Stack = stackOf(
  Object.fromEntries(
    Object.entries(screens).map(([name, screen]) => [
      name,
      screensOfMembers.has(name) ? screen : guardedScreen(() => !isMember(), screen),
    ]),
  ),
);

/** Everything that is done at the partner bank. Without a bank session there is nothing of it to see. */
export default observer(function BankingStack() {
  // Members pass without a bank token of their own, since the guards already limit what they can
  // open. For others, clearing the token unmounts the stack and shows the ended session instead.
  return businessStore.selectedBankToken || isMember() ? <Stack /> : <EndedSession />;
});

function EndedSession() {
  const navigation = useNavigation<AppNavigation>();
  // The back button and the main button both lead to the bank tab. Simply going back could land on
  // whichever page was open before.
  const goToBankTab = () => navigation.navigate('Tabs', { screen: 'BankStack' });
  return (
    <SafeScreen navigation={navigation} title={t('BANK_SESSION_EXPIRATION')} backBtnNavigation={goToBankTab}>
      <View style={{ flex: 1, justifyContent: 'center', gap: 32, padding: 24 }}>
        <AppText style={{ fontSize: 16, textAlign: 'center' }}>{t('BANK_SESSION_EXPIRED')}</AppText>
        <PrimaryButton title={t('LOGIN_BANK_AGAIN')} onPress={goToBankTab} />
      </View>
    </SafeScreen>
  );
}
