/*
 * Shows one debtor or creditor with a balance header above two tabs, their vouchers and their
 * details, and a button that starts a payment or a receipt. The route's record supplies the
 * account code and the customer id, which together with the usual year drive one hook for the
 * client and both balances. The header, the details tab and the button all draw on that hook's
 * result, while the voucher tab loads its own rows by code and year.
 */
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { usualFinancialYear } from '@/features/accounting/shared/yearRecords';
import type { BalanceRoutes } from '@/features/balances/balanceRoutes';
import { ClientBalanceHeader } from '@/features/customers/shared/ClientBalanceHeader';
import { ClientInfoTab } from '@/features/customers/shared/ClientInfoTab';
import { useCrmGroups } from '@/features/customers/shared/crmGroups';
import { useClientDetails } from '@/features/customers/shared/useClientDetails';
import { mayEnterPayments } from '@/features/figures/canBePaid';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { RetryRow } from '@/ui/lists/RetryRow';
import { HeaderNoTab } from '@/ui/pages/frames/HeaderNoTab';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { useFormKey } from '@/ui/pages/useFormKey';
import { useKeyboardVisible } from '@/ui/pages/useKeyboardVisible';
import { CollapsibleScrollView } from '@/ui/tabs/CollapsibleScrollView';
import { CollapsibleTabView } from '@/ui/tabs/CollapsibleTabView';
import { DebitorCreditorAccountFlowTab } from './DebitorCreditorAccountFlowTab';

/**
 * A fixed number that the tab view is given for its header, so it has to be looked at again when
 * something is added to the header below.
 */
const HEADER_HEIGHT = 440;

/** Somebody who owes the business, or whom it owes: their account in the usual year, and the way to settle it. */
export default observer(function DebitorCreditorDetailsScreen() {
  const { params } = useRoute<RouteProp<BalanceRoutes, 'DebitorCreditorDetailsScreen'>>();
  // Another key makes React mount the person anew, so no state of the one shown before is carried
  // along.
  return <Person key={useFormKey(params)} {...params} />;
});

const Person = observer(function Person({ customerData, variant }: BalanceRoutes['DebitorCreditorDetailsScreen']) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<BalanceRoutes>>();
  const isKeyboardVisible = useKeyboardVisible();
  const { groups } = useCrmGroups();
  // Rows of this list have the account's code as their `_id`.
  const { _id: accCode, customerId } = customerData;
  // An empty string stands for no year, both for the hook below and for the voucher tab.
  const yearId = usualFinancialYear()?._id ?? '';
  // The row's `_id` is swapped for the customer's id here, since the hook would otherwise receive
  // an account code as the client's id. The code goes separately, with the year.
  const { client, debit, credit, isLoadingClient, failure, fetchCustomerDetail } = useClientDetails(
    { ...customerData, _id: customerId },
    { accCode, yearId },
  );

  // Decides both the side of the balance to settle and the title of the button, so the two can't
  // disagree.
  const isPayable = variant === 'payable';
  // The spread order decides who wins: a code in the loaded client replaces the one from the row,
  // while customerId comes last and replaces the client's. Without a customer id the account code
  // takes its place, so a row with code 1203 and no customer sends 1203 as customerId. With a
  // credit total of 500 and a debit total of 300, a payable sends 500 and any other variant 300.
  const settle = () =>
    navigation.navigate('AllocatedReceiptScreen', {
      variant,
      customerData: { accCode, ...client, customerId: customerId ?? accCode },
      // Left out while the balance is loading, as the old one may be paid by now.
      counterpartyLedgerBalance: isLoadingClient ? undefined : (isPayable ? credit : debit)?.totalAmount,
    });
  return (
    <ScreenFrame>
      <CollapsibleTabView
        headerHeight={HEADER_HEIGHT}
        header={
          <>
            <HeaderNoTab navigation={navigation} title={t('PEOPLE_DETAILS')} />
            {failure && !isLoadingClient ? (
              <RetryRow text={t(failure)} onRetry={() => void fetchCustomerDetail()} />
            ) : null}
            <ClientBalanceHeader
              clientData={client}
              groupList={groups}
              isLoadingClient={isLoadingClient}
              debit={debit}
              credit={credit}
            />
          </>
        }
        tabs={[
          {
            name: 'ACCOUNT_FLOW',
            label: t('ACCOUNT_FLOW'),
            content: <DebitorCreditorAccountFlowTab accCode={accCode} yearId={yearId} navigation={navigation} />,
          },
          {
            name: 'DETAILS',
            label: t('DETAILS'),
            content: (
              <CollapsibleScrollView>
                <ClientInfoTab clientData={client} isLoadingClient={isLoadingClient} />
              </CollapsibleScrollView>
            ),
          },
        ]}
      />
      {isKeyboardVisible || !mayEnterPayments() ? null : (
        <View style={{ padding: 16 }}>
          <PrimaryButton
            title={t(isPayable ? 'WEB_REGISTER_MONEY_PAYMENT' : 'WEB_REGISTER_MONEY_RECEIPT')}
            onPress={settle}
          />
        </View>
      )}
    </ScreenFrame>
  );
});
