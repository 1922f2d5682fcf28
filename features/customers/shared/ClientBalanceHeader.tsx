/*
 * Shows a person's picture, name and groups or category, and below them a box with the two sides
 * of their account and what remains. The header itself reads only the person's data and passes the
 * loading flag and both sides on to `Balance`. There each figure has three states: a spinner while
 * loading, a dash when its side is missing, and otherwise the amount. The box is put together from
 * `Side` for the upper halves and `Line` for the rows beneath.
 */
import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CrmGroup, CustomerLedgerSide } from '@/api/customers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BalanceText } from '@/ui/amounts/BalanceText';
import { businessCurrency } from '@/ui/amounts/businessCurrency';
import { isDecimalNumber } from '@/ui/amounts/checks';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { successColour } from '@/ui/look/successColour';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { Loading } from '@/ui/waiting/Loading';
import { ClientPicture } from './ClientPicture';
import type { ClientForm } from './clientQueries';

interface BalanceProps {
  /**
   * Covers both sides at once and is checked before them, since a side that is still undefined
   * during loading would otherwise show as missing.
   */
  isLoadingClient: boolean;
  /** The sides of the person's account. A side that couldn't be loaded is undefined, which doesn't mean 0. */
  debit: CustomerLedgerSide | undefined;
  credit: CustomerLedgerSide | undefined;
}

interface ClientBalanceHeaderProps extends BalanceProps {
  clientData: ClientForm;
  /** The groups among which the person's own are found. */
  groupList: readonly CrmGroup[];
  /** Offers to invite a customer to the club. */
  setShowCustomerClubModal?: (isShown: boolean) => void;
}

/** Who a person is and what they owe, above the tabs of their page. */
export const ClientBalanceHeader = observer(function ClientBalanceHeader({
  clientData,
  groupList,
  setShowCustomerClubModal,
  ...balance
}: ClientBalanceHeaderProps) {
  const { t } = useTranslation();
  const { customerDisplayName, isEmployee, customerCategory, crmGroupId } = clientData;
  // An id that isn't in `groupList` adds nothing, as flatMap drops the empty list, so no stray ' -
  // ' appears: of two ids with one known, just that title remains. Without any ids the result is
  // undefined or empty, and the subtitle is left out.
  const groups = crmGroupId?.flatMap((id) => groupList.find(({ _id }) => _id === id)?.title ?? []).join(' - ');
  // An employee without a category gets no subtitle, and the groups don't step in for it.
  const subtitle = isEmployee ? customerCategory && t(customerCategory) : groups;
  // The invitation needs both the callback and a person who isn't an employee. The button only
  // ever passes true, so closing what it opens is left to the owner of that state.
  return (
    <View style={{ alignItems: 'center', gap: 8, padding: 16 }}>
      <ClientPicture client={clientData} size={200} iconSize={48} borderRadius={20} />
      <Heading size={18} style={{ textAlign: 'center' }}>
        {customerDisplayName}
      </Heading>
      {subtitle ? (
        <AppText style={{ fontWeight: '500', textAlign: 'center', color: successColour() }}>{subtitle}</AppText>
      ) : null}
      {setShowCustomerClubModal && !isEmployee ? (
        <IconTitleButton
          icon="customer-club-invite"
          title={t('CUSTOMER_CLUB_INVITATION_TITLE')}
          style={{ width: 'auto', minHeight: 44, borderWidth: 0 }}
          onPress={() => setShowCustomerClubModal(true)}
        />
      ) : null}
      <Balance {...balance} />
    </View>
  );
});

/**
 * Stands for a figure that isn't known, in a side as well as in the remaining balance, so that it
 * can't be taken for a balance of 0.
 */
const MISSING = '–';

/**
 * What remains needs both sides: if only the debit has arrived, the line shows the dash, because
 * the debit alone would look like the whole balance. The two lines at the end appear only if both
 * sides have a `totalAmount` other than 0.
 */
const Balance = observer(function Balance({ isLoadingClient, debit, credit }: BalanceProps) {
  const { t } = useTranslation();
  const { border } = preferencesStore.NEWCOLORS;
  const currency = businessCurrency();
  // The currency stands in the title because `Side` writes its amount without one. When there is
  // no currency, the title stays bare instead of ending in empty brackets.
  const withCurrency = (title: string) => (currency ? `${title} (${currency})` : title);
  // Shared by the frame and the upright rule between the sides, so that both have the same colour.
  const line = { borderColor: border };
  return (
    <View style={[{ width: '100%', marginTop: 8, borderWidth: 1, borderRadius: 10 }, line]}>
      <View style={{ flexDirection: 'row' }}>
        <Side title={withCurrency(t('DEBIT'))} side={debit} isLoading={isLoadingClient} />
        <View style={[{ borderStartWidth: 1 }, line]} />
        <Side title={withCurrency(t('CREDIT'))} side={credit} isLoading={isLoadingClient} />
      </View>
      <Line title={withCurrency(t('REMAINING'))}>
        {isLoadingClient ? (
          <Loading small />
        ) : debit && credit ? (
          <BalanceText
            debit={debit.totalCurrentBalance}
            credit={credit.totalCurrentBalance}
            style={{ flexShrink: 1, fontSize: 14, fontWeight: '700' }}
          />
        ) : (
          <AppText>{MISSING}</AppText>
        )}
      </Line>
      {/* Somebody who buys and sells has two balances, of which the one above is only the difference. */}
      {!isLoadingClient && debit?.totalAmount && credit?.totalAmount ? (
        <>
          <Line title={t('WEB_ALLOCATED_DIALOG_OPEN_RECEIVABLE_SUM')}>
            <CurrencyText>{debit.totalAmount}</CurrencyText>
          </Line>
          <Line title={t('WEB_ALLOCATED_DIALOG_OPEN_PAYABLE_SUM')}>
            <CurrencyText>{credit.totalAmount}</CurrencyText>
          </Line>
        </>
      ) : null}
    </View>
  );
});

/** A line of the box below both sides. */
const Line = observer(function Line({ title, children }: { title: string; children: ReactNode }) {
  // Each line brings its own upper border, so lines can be added or left out without a rule too
  // many. The children stand at the far end, opposite the title.
  return (
    <View
      style={{
        minHeight: 48,
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        gap: 8,
        padding: 12,
        borderTopWidth: 1,
        borderColor: preferencesStore.NEWCOLORS.border,
      }}
    >
      <AppText>{title}</AppText>
      {children}
    </View>
  );
});

interface SideProps {
  title: string;
  /**
   * Undefined says that the side is missing only once `isLoading` is false.
   */
  side: CustomerLedgerSide | undefined;
  isLoading: boolean;
}

const Side = observer(function Side({ title, side, isLoading }: SideProps) {
  // The 0 is meant for a side that has arrived without a balance. A missing side gets it too,
  // which is why `side` is checked again before the amount is written. If isDecimalNumber turns
  // down the amount of a loaded side, the title stands alone, without a dash.
  const amount = side?.totalCurrentBalance ?? 0;
  return (
    <View style={{ flex: 1, minHeight: 72, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 12 }}>
      {isLoading ? (
        <Loading small />
      ) : (
        <>
          <AppText style={{ textAlign: 'center' }}>{title}</AppText>
          {side && isDecimalNumber(amount) ? (
            <CurrencyText noCurrency style={{ fontSize: 14, fontWeight: '700', textAlign: 'center' }}>
              {amount}
            </CurrencyText>
          ) : null}
          {side ? null : <AppText>{MISSING}</AppText>}
        </>
      )}
    </View>
  );
});
