import { observer } from 'mobx-react-lite';
import { useQuery } from '@tanstack/react-query';
import { View, type ScrollViewProps } from 'react-native';
import type { CrmGroup } from '@/api/customers';
import { businessStore } from '@/core/stores/business';
import { draftsOf } from '@/core/stores/drafts';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ADD_BUTTON_ROOM } from '@/ui/buttons/FloatingAddButton';
import { ClientCard } from '@/features/customers/shared/ClientCard';
import {
  defaultClientFilters,
  useClientsData,
  type ClientFilters,
  type ClientForm,
  type ClientSort,
} from '@/features/customers/shared/clients';
import { ChipRow } from '@/ui/lists/ChipRow';
import { EmptyList } from '@/ui/lists/EmptyList';
import { createFilterString } from '@/ui/lists/filters';
import { List } from '@/ui/lists/List';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import { RecordSkeleton } from '@/ui/lists/RecordSkeleton';
import { chipOf, chipsOf, contactScopes, type ContactScope } from './clientFilters';

interface ClientRowsProps {
  scope: ContactScope;
  filters: ClientFilters;
  sort: ClientSort;
  /** The user is still typing what to search for. */
  isTyping: boolean;
  groups: readonly CrmGroup[];
  selectChip: (chip: string) => void;
  closeSearch: () => void;
  openClient: (client: ClientForm) => void;
  onScroll: ScrollViewProps['onScroll'];
}

/**
 * The people that the filters leave, page by page, under the chips that narrow them. Nothing else of the screen is drawn
 * again when a page arrives, nor are the rows while the user types.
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

  // The server's filters can't judge what only this device knows.
  const isFiltered = isTyping || scope !== 'ALL' || createFilterString(filters, defaultClientFilters) !== '';
  const drafts = useQuery(draftsOf<ClientForm>('client', selectedBusinessId)).data ?? [];
  const shownDrafts = isFiltered ? [] : drafts.toReversed();
  const rows: ClientForm[] = isTyping ? [] : [...shownDrafts, ...listProps.data];

  const chips = chipsOf(scope, groups, t);
  return (
    <>
      {chips.length ? (
        <ChipRow
          chips={chips}
          selected={chipOf(filters)}
          onSelect={selectChip}
          onReselect={closeSearch}
          count={isLoading ? 0 : totalCount}
          label={t('peopleGroups')}
        />
      ) : null}
      <List
        // Another question begins at the top.
        key={JSON.stringify([scope, sort, filters])}
        {...listProps}
        data={rows}
        // A draft of changes has the id of the person, who has a row as well.
        keyExtractor={({ _id, uniqueId }) => String(uniqueId ?? _id)}
        isLoading={isLoading}
        isLoadingMore={listProps.isLoadingMore || (isLoading && rows.length > 0)}
        // A page is less than two screens long: the next one is on its way before the user gets to its place.
        onEndReachedThreshold={1}
        onScroll={onScroll}
        scrollEventThrottle={16}
        skeleton={<RecordSkeleton />}
        renderItem={({ item }) => <ClientCard clientData={item} onPress={openClient} />}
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
              imageSource={noItemsPicture()}
              title={t('nothingToShow')}
              title2={mayCreate ? t('ADD_YOUR_FIRST_CONTACT') : undefined}
            />
          </View>
        }
      />
    </>
  );
});
