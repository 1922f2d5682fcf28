/*
 * Builds the shop tab from invoices due today, a button for a new invoice, and rows leading to the
 * document lists and payment entry. Without a business, a prompt to add one replaces the page, so
 * nothing below it mounts or fetches. The selected business and the day feed the due query, whose
 * result is filtered down to invoices that still ask for money. That query is asked again when the
 * tab gains focus. What the user may do, as read from the store and the payment check, decides
 * which entries appear.
 */
import { useCallback } from 'react';
import { observer } from 'mobx-react-lite';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { asksForMoney, mayEnterPayments } from '@/features/figures/canBePaid';
import { dateDuesQuery } from '@/features/home/shared/dateDueQueries';
import { useToday } from '@/features/home/shared/useToday';
import { EntryRow } from '@/ui/buttons/EntryRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { CountBadge } from '@/ui/lists/CountBadge';
import { AddBusinessFirst } from '@/ui/pages/AddBusinessFirst';
import { RetryRow } from '@/ui/lists/RetryRow';
import { MainPageLayout } from '@/ui/pages/frames/MainPageLayout';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { DueInvoiceCard } from './DueInvoiceCard';

/** The shop's tab: who should pay today, and the way to all documents of buying and selling. */
export default observer(function InvoiceDashboardScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  // This return stands below the hooks, so that their order is the same with and without a
  // business.
  if (!businessStore.businessData.length) return <AddBusinessFirst isTab />;
  // Only creating an invoice and entering payments depend on permission here; the four document
  // lists are offered regardless.
  return (
    <MainPageLayout navigation={navigation} sideMenu hasTabs nokeyboard title={t('SHOP')}>
      <View style={{ gap: 12 }}>
        <DueInvoices />
        {businessStore.hasAuthority('CREATE_INVOICE') ? (
          <PrimaryButton
            title={t('NEW_INVOICE')}
            onPress={() => navigation.navigate('AddInvoiceStack', { screen: 'AddInvoiceScreen' })}
          />
        ) : null}
        <EntryRow
          icon="invoice"
          title={t('INVOICES')}
          onPress={() => navigation.navigate('AddInvoiceStack', { screen: 'InvoicesScreen' })}
        />
        <EntryRow
          icon="estimate"
          title={t('ESTIMATES')}
          onPress={() => navigation.navigate('AddInvoiceStack', { screen: 'EstimatesScreen' })}
        />
        <EntryRow
          icon="purchase-invoice"
          title={t('PURCHASE_INVOICES')}
          onPress={() => navigation.navigate('AddInvoiceStack', { screen: 'PurchaseInvoiceScreen' })}
        />
        <EntryRow
          icon="delivery-note"
          title={t('DELIVERY_NOTES')}
          onPress={() => navigation.navigate('AddInvoiceStack', { screen: 'DeliveryNotesScreen' })}
        />
        {mayEnterPayments() ? <PaymentEntries /> : null}
      </View>
    </MainPageLayout>
  );
});

/** The invoices that fall due today. A failed request leaves those that are known. */
const DueInvoices = observer(function DueInvoices() {
  const { t } = useTranslation();
  // Read inside an observer, so choosing another business renders this again and gives the query
  // new arguments.
  const { hasSelectedBusiness, selectedBusinessId } = businessStore;
  const today = useToday();
  // The enabled flag comes after the spread so that it wins over one in the shared options. It
  // holds back the automatic request until a business is selected.
  const { data, isLoading, refetch } = useQuery({
    ...dateDuesQuery(selectedBusinessId, today),
    enabled: hasSelectedBusiness,
  });
  // A manual refetch ignores the enabled flag, hence the second check. With cancelRefetch false it
  // joins a request already under way, such as the one begun on mounting, instead of replacing it.
  // The callback has to keep its identity between renders, as useFocusEffect runs again whenever
  // it receives a new function.
  const fetchDues = useCallback(() => {
    if (hasSelectedBusiness) void refetch({ cancelRefetch: false });
  }, [hasSelectedBusiness, refetch]);
  // Runs on each focus, and also while focused if hasSelectedBusiness changes.
  useFocusEffect(fetchDues);
  if (!hasSelectedBusiness) return null;
  // The server also lists paid and voided invoices here, for the calendar.
  const invoices = data?.invoices?.filter(asksForMoney) ?? [];
  // Known data decides what is shown. With three open invoices there are three cards and a badge
  // of 3; with none, a line of text; with no data and no loading, the retry row. If a later
  // refetch fails, data is still there, so the cards stay and no retry row appears. The minimum
  // height of 76 equals the skeleton's, so the area doesn't shrink when text takes its place.
  return (
    <View style={{ gap: 8 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <Heading size={14}>{t('INVOICES_DUE_TODAY')}</Heading>
        {/* A small phone shows only one invoice at a time, so the count tells that there are more. */}
        {invoices.length > 1 ? <CountBadge count={invoices.length} size={24} /> : null}
      </View>
      <View style={{ minHeight: 76, justifyContent: 'center' }}>
        {isLoading ? <Skeleton width="100%" height={76} style={{ borderRadius: 16 }} /> : null}
        {invoices.length ? (
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            // One Tab stop for the whole row, as there may be dozens of invoices.
            role="toolbar"
            aria-label={t('INVOICES_DUE_TODAY')}
          >
            {invoices.map((invoice, index) => (
              <DueInvoiceCard key={invoice._id} invoiceData={invoice} index={index} />
            ))}
          </ScrollView>
        ) : null}
        {data && !invoices.length ? <AppText>{t('NO_INVOICE_DUE_TODAY')}</AppText> : null}
        {data || isLoading ? null : <RetryRow text={t('problem')} onRetry={fetchDues} />}
      </View>
    </View>
  );
});

/** One amount from or to a person, for several invoices at once. */
function PaymentEntries() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  // Both rows open the same screen, and only the variant tells money received from money paid.
  return (
    <>
      <EntryRow
        icon="income"
        title={t('WEB_REGISTER_MONEY_RECEIPT')}
        onPress={() => navigation.navigate('AllocatedReceiptScreen', { variant: 'receivable' })}
      />
      <EntryRow
        icon="expense"
        title={t('WEB_REGISTER_MONEY_PAYMENT')}
        onPress={() => navigation.navigate('AllocatedReceiptScreen', { variant: 'payable' })}
      />
    </>
  );
}
