import { useEffect } from 'react';
import { observer } from 'mobx-react-lite';
import { useQuery } from '@tanstack/react-query';
import { View, type ScrollViewProps } from 'react-native';
import type { Invoice } from '@/api/invoices';
import { businessStore } from '@/core/stores/business';
import { draftsOf, type Draft } from '@/core/stores/drafts';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import type { DocumentForm } from '@/features/invoices/shared/editor/documentForm';
import { DEFAULT_INVOICE_FILTERS } from '@/features/invoices/shared/invoiceFilters';
import { useInvoicesData } from '@/features/invoices/shared/invoiceQueries';
import { InvoiceListCard } from '@/features/invoices/shared/InvoiceListCard';
import { ADD_BUTTON_ROOM } from '@/ui/buttons/FloatingAddButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { ChipRow } from '@/ui/lists/ChipRow';
import { EmptyList } from '@/ui/lists/EmptyList';
import { createFilterString } from '@/ui/lists/filters';
import { List } from '@/ui/lists/List';
import { noItemsFoundPicture, noItemsPicture } from '@/ui/lists/noItemsPicture';
import { RecordSkeleton } from '@/ui/lists/RecordSkeleton';
import { InvoiceCard } from './InvoiceCard';
import { InvoiceDraftCard } from './InvoiceDraftCard';
import type { InvoiceListState } from './useInvoiceFilters';
import { useInvoiceStates } from './useInvoiceStates';

type Row = Invoice | Draft<DocumentForm>;

const isDraft = (row: Row): row is Draft<DocumentForm> => 'isDraft' in row;

type InvoiceRowsProps = InvoiceListState['question'] &
  Pick<InvoiceListState, 'handleStateSelect' | 'handlePullToRefresh'> & {
    /** The archived invoices alone, without drafts. */
    isArchived?: boolean;
    onScroll?: ScrollViewProps['onScroll'];
  };

/**
 * The invoices that the filters leave, page by page, under the chips of their states. Nothing else of the screen is
 * drawn again when a page arrives.
 */
export const InvoiceRows = observer(function InvoiceRows({
  filters,
  sort,
  isTyping,
  reloads,
  handleStateSelect,
  handlePullToRefresh,
  isArchived = false,
  onScroll,
}: InvoiceRowsProps) {
  const { t } = useTranslation();
  const { selectedBusinessId } = businessStore;
  const { listProps, totalCount, isReloading } = useInvoicesData(
    selectedBusinessId,
    filters,
    sort,
    isArchived,
    DEFAULT_INVOICE_FILTERS,
  );
  const { states, isLoading: areStatesLoading, fetchInvoiceStates } = useInvoiceStates();
  const isLoading = isTyping || listProps.isLoading;
  const reload = useLatestCallback(() => {
    // Rows that weren't there yet, or are stale, are on their way already.
    if (!isReloading) void listProps.onRefresh();
    if (!states.length && !areStatesLoading) void fetchInvoiceStates();
  });
  useEffect(() => {
    if (reloads > 0) reload();
  }, [reloads, reload]);

  const isFiltered = isTyping || createFilterString(filters, DEFAULT_INVOICE_FILTERS) !== '';
  const mayCreate = !isArchived && businessStore.hasAuthority('CREATE_INVOICE');
  const drafts = useQuery(draftsOf<DocumentForm>('invoice', selectedBusinessId)).data ?? [];
  // The server's filters can't judge what only this device knows.
  const shownDrafts = isArchived || isFiltered ? [] : drafts.toReversed();
  const rows: Row[] = isTyping ? [] : [...shownDrafts, ...listProps.data];
  return (
    <>
      {states.length ? (
        <ChipRow
          chips={states.map((id) => ({ id, label: t(id) }))}
          selected={filters.state || 'ALL'}
          onSelect={(code) => {
            if (!listProps.isLoading) handleStateSelect(code);
          }}
          count={isTyping || isReloading || areStatesLoading ? 0 : totalCount}
          label={t('INVOICES')}
        />
      ) : null}
      <List
        // Another question begins at the top.
        key={JSON.stringify([sort, filters])}
        {...listProps}
        data={rows}
        // A draft of changes has the id of the invoice, which has a row as well.
        keyExtractor={(row) => (isDraft(row) ? String(row.uniqueId) : row._id)}
        isLoading={isLoading}
        isLoadingMore={listProps.isLoadingMore || (isLoading && rows.length > 0)}
        onRefresh={() => handlePullToRefresh()}
        // A page is less than two screens long: the next one is on its way before the user gets to its place.
        onEndReachedThreshold={1}
        onScroll={onScroll}
        scrollEventThrottle={16}
        skeleton={<RecordSkeleton pictureSize={44} />}
        renderItem={({ item }) => {
          if (isDraft(item)) return <InvoiceDraftCard draft={item} />;
          return isArchived ? <InvoiceCard invoiceData={item} /> : <InvoiceListCard invoiceData={item} />;
        }}
        contentContainerStyle={{
          flexGrow: 1,
          gap: 12,
          paddingHorizontal: 16,
          paddingTop: 8,
          paddingBottom: mayCreate ? ADD_BUTTON_ROOM : 16,
        }}
        emptyState={
          <View style={{ alignItems: 'center', paddingTop: 16 }}>
            <EmptyList
              imageSource={isFiltered ? noItemsFoundPicture() : noItemsPicture()}
              title={t(isFiltered ? 'NO_INVOICE_FOUND' : isArchived ? 'NO_ARCHIVED_INVOICE' : 'nothingToShow')}
              title2={mayCreate && !isFiltered ? t('NO_INVOICES_YET') : undefined}
            />
            {isFiltered ? (
              <TextButton
                title={t('REMOVE_ALL_FILTERS')}
                titleStyle={{ color: preferencesStore.NEWCOLORS.errorRed }}
                onPress={() => handlePullToRefresh(true)}
              />
            ) : null}
          </View>
        }
      />
    </>
  );
});
