import { useState } from 'react';
import { View } from 'react-native';
import { getSharedTransactions, type IpgTransaction } from '@/api/gatewayReports';
import type { PayTerminal } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DateField } from '@/ui/dates/DateField';
import { endOfDay, startOfDay } from '@/ui/dates/dates';
import { createFilterString } from '@/ui/lists/filters';
import { usePagedList } from '@/ui/lists/usePagedList';
import { ReportRows } from '@/features/gateway/reports/ReportRows';
import { SharedTransactionDetailsModal } from './SharedTransactionDetailsModal';
import { TransactionItem } from './TransactionItem';

type Day = number | null;

/** The first and the last instant of the period. Without a last day it ends today. */
const filterOf = (from: Day, till: Day) =>
  createFilterString(
    {
      fromDate: from === null ? undefined : startOfDay(from),
      todate: from === null && till === null ? undefined : endOfDay(till ?? Date.now()),
    },
    {},
  );

/** The payments of a terminal in a period, the newest first; without days all of them. */
function useSharedTransactions(terminalId: string, from: Day, till: Day) {
  const { listProps } = usePagedList<IpgTransaction>({
    queryKey: ['gatewayPayments', 'list', terminalId, { from, till }],
    loadPage: async (page) => {
      const reply = await getSharedTransactions(terminalId, page, filterOf(from, till));
      return reply && { ...reply, itemInfo: undefined, ...reply.itemInfo };
    },
    idOf: ({ id }) => id,
    retries: 1,
    staleTime: 0,
  });
  return listProps;
}

/** The tab with what customers have paid through a shared terminal. */
export function SharedSettledList({ selectedTerminal }: { selectedTerminal: PayTerminal }) {
  const { t } = useTranslation();
  const [from, setFrom] = useState<Day>(null);
  const [till, setTill] = useState<Day>(null);
  const [shown, setShown] = useState<IpgTransaction>();
  const day = { style: { flex: 1, width: undefined, marginTop: 0 } };
  return (
    <>
      <ReportRows
        {...useSharedTransactions(selectedTerminal.id, from, till)}
        emptyText={t('NO_PAYMENT_MADE_IN_SELECTED_PERIOD')}
        ListHeaderComponent={
          <View style={{ flexDirection: 'row', gap: 12, paddingTop: 8 }}>
            <DateField {...day} title={t('from')} value={from} setDatePicked={setFrom} />
            <DateField {...day} title={t('TILL')} value={till} setDatePicked={setTill} />
          </View>
        }
        renderItem={({ item }) => <TransactionItem item={item} onShowDetails={setShown} />}
      />
      {shown ? (
        <SharedTransactionDetailsModal selectedTransaction={shown} setIsModalVisible={() => setShown(undefined)} />
      ) : null}
    </>
  );
}
