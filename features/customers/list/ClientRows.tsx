import { observer } from 'mobx-react-lite';
import { useQuery } from '@tanstack/react-query';
import type { ScrollViewProps } from 'react-native';
import type { CrmGroup } from '@/api/customers';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { draftsOf } from '@/core/stores/drafts';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ClientCard } from '@/features/customers/shared/ClientCard';
import {
  defaultClientFilters,
  useClientsData,
  type ClientFilters,
  type ClientForm,
  type ClientSort,
} from '@/features/customers/shared/clientQueries';
import { ChipRow } from '@/ui/lists/ChipRow';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { createFilterString } from '@/ui/lists/filters';
import { keyOfRow, RecordList } from '@/ui/lists/RecordList';
import { chipOf, chipsOf, contactScopes, describeClientFilters, type ContactScope } from './clientFilters';

interface ClientRowsProps {
  scope: ContactScope;
  filters: ClientFilters;
  sort: ClientSort;
  /** The user is still typing the search term. */
  isTyping: boolean;
  groups: readonly CrmGroup[];
  selectChip: (chip: string) => void;
  closeSearch: () => void;
  openClient: (client: ClientForm) => void;
  onScroll: ScrollViewProps['onScroll'];
}

/**
 * The people that the filters leave, page by page, below the chips. Apart from the screen, so that a new page redraws
 * only the rows, and typing doesn't.
 */
export const ClientRows = observer(function ClientRows({
  scope,
  filters,
  sort,
  isTyping,
  groups,
  selectChip,
  closeSearch,
  openClient,
  onScroll,
}: ClientRowsProps) {
  const { t } = useTranslation();
  const { selectedBusinessId } = businessStore;
  const mayCreate = businessStore.hasAuthority('CREATE_CUSTOMER');
  const { listProps, totalCount } = useClientsData(
    selectedBusinessId,
    filters,
    sort,
    contactScopes[scope],
    '',
    defaultClientFilters,
  );
  const isLoading = isTyping || listProps.isLoading;

  // The server's filters don't apply to drafts, so a filtered list shows none.
  const isFiltered = isTyping || scope !== 'ALL' || createFilterString(filters, defaultClientFilters) !== '';
  const drafts = useQuery(draftsOf<ClientForm>('client', selectedBusinessId)).data ?? [];
  const shownDrafts = isFiltered ? [] : drafts.toReversed();
  const rows: ClientForm[] = isTyping ? [] : [...shownDrafts, ...listProps.data];

  // Only searches count: a chip whose group is empty shows the usual text for an empty list.
  const isSearched = describeClientFilters(filters, t, userAccountStore.language).length > 0;
  const chips = chipsOf(scope, groups, t);
  return (
    <>
      {chips.length ? (
        <ChipRow
          chips={chips}
          selected={chipOf(filters)}
          onSelect={selectChip}
          onReselect={closeSearch}
          count={isLoading || listProps.hasFailed ? undefined : totalCount}
          label={t('peopleGroups')}
        />
      ) : null}
      <RecordList
        {...listProps}
        question={[scope, sort, filters]}
        data={rows}
        keyExtractor={keyOfRow}
        isLoading={isLoading}
        onScroll={onScroll}
        renderItem={({ item }) => <ClientCard clientData={item} onPress={openClient} />}
        hasAddButton={mayCreate}
        emptyState={
          <EmptyPage
            hasAddButton={mayCreate}
            isFiltered={isSearched}
            title={t(isSearched ? 'nothingFound' : 'nothingToShow')}
            title2={mayCreate ? t('ADD_YOUR_FIRST_CONTACT') : undefined}
          />
        }
      />
    </>
  );
});
