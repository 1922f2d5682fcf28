import { useCallback, useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type ScrollViewProps } from 'react-native';
import type { Customer } from '@/api/customers';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { ADD_BUTTON_ROOM } from '@/ui/buttons/FloatingAddButton';
import { FloatingSearchInput } from '@/ui/fields/FloatingSearchInput';
import { ChipRow } from '@/ui/lists/ChipRow';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List } from '@/ui/lists/List';
import { RecordSkeleton } from '@/ui/lists/RecordSkeleton';
import { RetryRow } from '@/ui/lists/RetryRow';
import { useListSearch } from '@/ui/lists/useListSearch';
import { ClientCard } from './ClientCard';
import { useClientsData } from './clientQueries';
import { loadCrmGroups } from './crmGroups';

const ALL = '0';
const defaults = { crmGroupId: '' };

interface ClientPickerListProps {
  onSelect: (client: Customer) => void;
  onScroll: ScrollViewProps['onScroll'];
}

/** The people to choose from, narrowed by a group or by a name, not by both. */
export const ClientPickerList = observer(function ClientPickerList({ onSelect, onScroll }: ClientPickerListProps) {
  const { t } = useTranslation();
  const { crmGroupList, selectedBusinessId } = businessStore;
  const [groupId, setGroupId] = useState(ALL);
  const search = useListSearch();
  const choose = useLatestCallback(onSelect);
  const [isWithoutGroups, setIsWithoutGroups] = useState(false);
  const loadGroups = useCallback(async () => setIsWithoutGroups(!(await loadCrmGroups())), []);
  useEffect(() => void loadGroups(), [loadGroups]);

  const filters = {
    crmGroupId: groupId === ALL || search.term ? '' : groupId,
    ...(search.term && { fullName: search.term }),
  };
  const { listProps } = useClientsData(selectedBusinessId, filters, 'NEWEST', null, '', defaults);
  const { isTyping } = search;
  return (
    <>
      {isWithoutGroups ? <RetryRow text={t('QUICK_FILTERS_NOT_LOADED')} onRetry={() => void loadGroups()} /> : null}
      {crmGroupList.length ? (
        <ChipRow
          chips={[{ id: ALL, label: t('ALL') }, ...crmGroupList.map(({ _id, title }) => ({ id: _id, label: title }))]}
          selected={groupId}
          onSelect={(id) => {
            search.close();
            setGroupId(id);
          }}
          label={t('peopleGroups')}
        />
      ) : null}
      <View style={{ paddingHorizontal: 16, paddingBottom: 12 }}>
        <FloatingSearchInput
          placeholder={t('search')}
          value={search.text}
          onChangeText={(text) => {
            search.setText(text);
            setGroupId(ALL);
          }}
          returnKeyType="search"
          onSubmitEditing={search.submit}
        />
      </View>
      <List
        key={`${groupId} ${search.term}`}
        {...listProps}
        onScroll={onScroll}
        scrollEventThrottle={16}
        data={isTyping ? [] : listProps.data}
        isLoading={isTyping || listProps.isLoading}
        skeleton={<RecordSkeleton />}
        skeletonCount={3}
        renderItem={({ item }) => <ClientCard clientData={item} onPress={choose} />}
        contentContainerStyle={{ flexGrow: 1, gap: 12, paddingHorizontal: 16, paddingBottom: ADD_BUTTON_ROOM }}
        emptyState={
          <EmptyPage
            isFiltered={search.term !== ''}
            title={t(search.term ? 'nothingFound' : 'nothingToShow')}
            title2={businessStore.hasAuthority('CREATE_CUSTOMER') ? t('ADD_YOUR_FIRST_CONTACT') : undefined}
          />
        }
      />
    </>
  );
});
