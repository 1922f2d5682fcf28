import { useCallback, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useOnReconnect } from '@/core/useOnReconnect';
import type { ClientRoutes } from '@/features/customers/AddClientStack';
import { ClientCard } from '@/features/customers/shared/ClientCard';
import { defaultClientFilters, useClientsData, type ClientForm } from '@/features/customers/shared/clientQueries';
import { reloadCrmGroups } from '@/features/customers/shared/crmGroups';
import { ChipRow } from '@/ui/lists/ChipRow';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List } from '@/ui/lists/List';
import { GradientBackground } from '@/ui/look/GradientBackground';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';

/** The members of each of the groups in which the business keeps its people. */
const PeopleGroupsScreen = observer(function PeopleGroupsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<ClientRoutes>>();
  const { crmGroupList: groups, selectedBusinessId } = businessStore;
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const [chosenId, setChosenId] = useState<string>();

  const load = useCallback(() => {
    let isWanted = true;
    setState('loading');
    void reloadCrmGroups().then((isDone) => {
      if (!isWanted) return;
      if (isDone) setChosenId(undefined);
      setState(isDone || businessStore.hasFetchedCrmGroupList ? 'ready' : 'failed');
    });
    return () => {
      isWanted = false;
    };
  }, []);
  useFocusEffect(load);
  useOnReconnect(() => state === 'failed' && load());

  const group = groups.find(({ _id }) => _id === chosenId) ?? groups.at(0);
  const { listProps } = useClientsData(
    // Waits until the groups are known.
    state === 'ready' ? selectedBusinessId : '',
    group ? { ...defaultClientFilters, crmGroupId: group._id } : defaultClientFilters,
    'NEWEST',
    null,
    '',
    defaultClientFilters,
  );
  const openClient = useLatestCallback((clientData: ClientForm) =>
    navigation.navigate('ClientDetailsScreen', { clientData, groupList: groups }),
  );
  const mayCreate = businessStore.hasAuthority('CREATE_CUSTOMER');

  return (
    <ScreenContainer navigation={navigation} title={t('peopleGroups')} hasFlatlist>
      <GradientBackground />
      {group ? (
        <ChipRow
          chips={groups.map(({ _id, title, count }) => ({
            id: _id,
            label: title,
            note: count ? `(${count})` : undefined,
          }))}
          selected={group._id}
          onSelect={setChosenId}
          label={t('peopleGroups')}
        />
      ) : null}
      <List
        key={group?._id}
        {...listProps}
        isLoading={state === 'loading' || listProps.isLoading}
        {...(state === 'failed' && { hasFailed: true, failure: 'problem', onRetry: load, onRefresh: load })}
        renderItem={({ item }) => <ClientCard hasInitial clientData={item} onPress={openClient} />}
        contentContainerStyle={{ flexGrow: 1, gap: 12, padding: 16 }}
        emptyState={
          <EmptyPage
            title={t(group ? 'NO_PEOPLE_ADDED_GROUP' : 'nothingToShow')}
            title2={!group && mayCreate ? t('addUpdateClientGroup') : undefined}
          />
        }
      />
    </ScreenContainer>
  );
});

export default screenOfBusiness('peopleGroups', PeopleGroupsScreen);
