import { useEffect, type ReactElement, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { useQuery } from '@tanstack/react-query';
import type { ScrollViewProps } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { draftsOf, type Draft } from '@/core/stores/drafts';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import type { DocumentForm } from '@/features/documents/editor/documentForm';
import { ChipRow } from '@/ui/lists/ChipRow';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { createFilterString } from '@/ui/lists/filters';
import { keyOfRow, RecordList } from '@/ui/lists/RecordList';
import { RecordSkeleton } from '@/ui/lists/RecordSkeleton';
import { RetryRow } from '@/ui/lists/RetryRow';
import type { usePagedList } from '@/ui/lists/usePagedList';
import { DocumentDraftCard, type DocumentDraftCardProps } from './DocumentDraftCard';
import type { ChipFilter, DocumentListState } from './useDocumentFilters';
import type { DocumentStates } from './useDocumentStates';

type Row<Document> = Document | Draft<DocumentForm>;
const isDraft = <Document extends object>(row: Row<Document>): row is Draft<DocumentForm> => 'isDraft' in row;

interface DocumentRowsProps<Document extends { _id: string }, Filters extends { state: string }> {
  /** What the user wants to see, and how the rows change it. */
  list: Pick<DocumentListState<Filters>, 'question' | 'handleStateSelect' | 'handlePullToRefresh'>;
  defaults: Filters;
  /** What the chips choose between. */
  chipField?: ChipFilter;
  /** The chip that is in force was pressed again. */
  onChipAgain?: () => void;
  /** Stands between the chips and the documents. */
  toolbar?: ReactNode;
  /** The documents that the question leaves. */
  documents: Pick<ReturnType<typeof usePagedList<Document>>, 'listProps' | 'totalCount' | 'isReloading'>;
  states: DocumentStates;
  /** The text of a chip, where a state's own says something else. */
  chipText?: (state: string) => string;
  /** Another state can be chosen while the first rows of one are on their way. */
  canHurry?: boolean;
  renderDocument: (document: Document) => ReactElement;
  /** Drafts stand above the documents, as long as nothing is filtered: the server's filters can't judge them. */
  drafts?: Omit<DocumentDraftCardProps, 'draft'>;
  /** Already translated. */
  texts: { name: string; none: string; notFound: string; first?: string };
  /** A button to add one lies over the list. */
  hasAddButton?: boolean;
  onScroll?: ScrollViewProps['onScroll'];
}

/**
 * The documents that the filters leave, page by page, under the chips of their states. Nothing else of the screen is drawn
 * again when a page arrives.
 */
export const DocumentRows = observer(function DocumentRows<
  Document extends { _id: string },
  Filters extends { state: string },
>({
  list: {
    question: { filters, sort, isTyping, reloads },
    handleStateSelect,
    handlePullToRefresh,
  },
  defaults,
  chipField = 'state',
  onChipAgain,
  toolbar,
  documents: { listProps, totalCount, isReloading },
  states: { states, isLoading: areStatesLoading, hasFailed: areStatesMissing, fetchStates },
  chipText = (state) => state,
  canHurry = false,
  renderDocument,
  drafts,
  texts,
  hasAddButton = false,
  onScroll,
}: DocumentRowsProps<Document, Filters>) {
  const { t } = useTranslation();
  const isLoading = isTyping || listProps.isLoading;
  const fetchMissingStates = () => {
    if (!states.length && !areStatesLoading) void fetchStates();
  };
  const reload = useLatestCallback(() => {
    // Skipped while the rows are already loading.
    if (!isReloading) void listProps.onRefresh();
    fetchMissingStates();
  });
  useEffect(() => {
    // The query hears of new filters in a later effect, so this waits for it.
    if (reloads > 0) queueMicrotask(reload);
  }, [reloads, reload]);

  const isFiltered = isTyping || createFilterString(filters, defaults) !== '';
  const draftList = useQuery({
    ...draftsOf<DocumentForm>(drafts?.kind ?? 'invoice', businessStore.selectedBusinessId),
    enabled: drafts !== undefined,
  });
  const shownDrafts = drafts && !isFiltered ? (draftList.data ?? []).toReversed() : [];
  const rows: Row<Document>[] = isTyping ? [] : [...shownDrafts, ...listProps.data];

  return (
    <>
      {states.length ? (
        <ChipRow
          chips={states.map((id) => ({ id, label: t(chipText(id)) }))}
          selected={(filters as Partial<Record<ChipFilter, string>>)[chipField] || 'ALL'}
          onSelect={(code) => {
            if (canHurry || !listProps.isLoading) handleStateSelect(code);
          }}
          onReselect={onChipAgain}
          count={isTyping || isReloading || areStatesLoading || listProps.hasFailed ? undefined : totalCount}
          label={texts.name}
        />
      ) : null}
      {areStatesMissing && !listProps.hasFailed ? (
        <RetryRow text={t('QUICK_FILTERS_NOT_LOADED')} onRetry={fetchMissingStates} />
      ) : null}
      {toolbar}
      <RecordList
        // These rows are large, so fewer of them are drawn ahead.
        windowSize={4}
        {...listProps}
        question={[sort, filters]}
        data={rows}
        keyExtractor={keyOfRow}
        isLoading={isLoading}
        onRefresh={() => handlePullToRefresh()}
        onRetry={() => {
          listProps.onRetry();
          fetchMissingStates();
        }}
        onScroll={onScroll}
        skeleton={<RecordSkeleton pictureSize={44} />}
        renderItem={({ item }) =>
          isDraft(item) ? <DocumentDraftCard draft={item} {...drafts!} /> : renderDocument(item)
        }
        hasAddButton={hasAddButton}
        emptyState={
          <EmptyPage
            // The small picture, below which a second line still fits.
            hasAddButton={hasAddButton || Boolean(texts.first)}
            isFiltered={isFiltered}
            onRemoveFilters={() => handlePullToRefresh(true)}
            title={isFiltered ? texts.notFound : texts.none}
            title2={isFiltered ? undefined : texts.first}
          />
        }
      />
    </>
  );
});
