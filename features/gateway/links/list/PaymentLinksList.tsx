/*
 * One list component serves both the enabled and the disabled links of a terminal. The selected
 * terminal's id and the enabled flag go into the query, whose listProps feed the list component
 * that was passed in, and each row becomes a card. The two exported components only fix the flag
 * and the kind of list.
 */
import type { ComponentType } from 'react';
import { observer } from 'mobx-react-lite';
import type { PaymentLink } from '@/api/gateway';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { linkKeys, usePaymentLinksData } from '@/features/gateway/links/linkQueries';
import { useSelectedTerminal } from '@/features/gateway/terminals/selectedTerminal';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List, type ListProps } from '@/ui/lists/List';
import { RecordSkeleton } from '@/ui/lists/RecordSkeleton';
import { CollapsibleFlatList } from '@/ui/tabs/CollapsibleFlatList';
import { PaymentLinkCard } from './PaymentLinkCard';

interface PaymentLinksListProps {
  enabled: boolean;
  /** The list component, which depends on the tab. */
  Rows: ComponentType<ListProps<PaymentLink>>;
}

/** The selected terminal's links that are switched on, or off. */
const PaymentLinksList = observer(function PaymentLinksList({ enabled, Rows }: PaymentLinksListProps) {
  const { t } = useTranslation();
  // Undefined while no terminal is selected, so what uses the id has to cope with that.
  const terminalId = useSelectedTerminal()?.id;
  const { listProps } = usePaymentLinksData(terminalId, enabled);
  // The query's props are spread first, so a prop written out here wins over one of the same name.
  // The key in newRowsOf is built from the same id and flag as the query, and the two must stay in
  // step.
  return (
    <Rows
      {...listProps}
      newRowsOf={linkKeys.list(terminalId ?? '', enabled)}
      failure="ERROR_LOADING_PAYMENT_LINKS"
      onEndReachedThreshold={0.1}
      skeleton={<RecordSkeleton pictureSize={64} />}
      skeletonCount={3}
      renderItem={({ item }) => <PaymentLinkCard linkData={item} />}
      contentContainerStyle={{ gap: 12, padding: 16 }}
      emptyState={<EmptyPage title={t(enabled ? 'NO_LINK_CREATED' : 'NO_DISABLED_LINKS')} />}
    />
  );
});

/** A tab of the terminal's page. */
export const EnabledPaymentLinksList = () => <PaymentLinksList enabled Rows={CollapsibleFlatList} />;

/**
 * This one stands on a page of its own and not in a tab, so it takes the plain list.
 */
export const DisabledPaymentLinksList = () => <PaymentLinksList enabled={false} Rows={List} />;
