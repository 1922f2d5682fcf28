/*
 * Lists the clients of the selected business, filtered by a row of category chips or by a search
 * dialog, and opens a person's accounts when a card is pressed. One filter object holds both the
 * category and the search and feeds the client query. The categories come from the business store
 * and are loaded whenever the screen gains focus, together with the groups. The list waits for the
 * categories the first time, so the cards don't appear before the chips.
 */
import { useCallback, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BalanceRoutes } from '@/features/balances/balanceRoutes';
import { ClientCard } from '@/features/customers/shared/ClientCard';
import { ClientFilterModal } from '@/features/customers/shared/ClientFilterModal';
import { dateFilterTitles, defaultClientFilters, useClientsData } from '@/features/customers/shared/clientQueries';
import { loadCrmGroups } from '@/features/customers/shared/crmGroups';
import { loadCustomerCategories } from '@/features/customers/shared/useCustomerTypes';
import { describeFilters } from '@/features/journal/shared/describeFilters';
import { AppIcon } from '@/ui/icons/AppIcon';
import { ActiveFilters } from '@/ui/lists/ActiveFilters';
import { ChipRow } from '@/ui/lists/ChipRow';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { ToolButton } from '@/ui/lists/ListToolbar';
import { RecordList } from '@/ui/lists/RecordList';
import { RetryRow } from '@/ui/lists/RetryRow';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import { AppText } from '@/ui/text/AppText';

/**
 * Exists only as a chip's id and its translation key; in the filters an empty category means
 * everybody, so it is converted in both directions below.
 */
const ALL = 'ALL';

/** Everybody whose accounts can be looked through. */
const PeopleAccountFlowList = observer(function PeopleAccountFlowList() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<BalanceRoutes>>();
  const { customerCategories, selectedBusinessId } = businessStore;
  // Starts as true only if the store has no categories yet, so coming back with them loaded shows
  // the clients without that wait.
  const [isLoadingCategories, setIsLoadingCategories] = useState(customerCategories.length === 0);
  // The empty dependency list keeps the callback the same between renders; a new function each
  // time would make the focus effect run, and load, after every render.
  useFocusEffect(
    useCallback(() => {
      // Later visits load again but never raise the flag again, so the list stays on screen
      // meanwhile.
      void loadCustomerCategories().then(() => setIsLoadingCategories(false));
      void loadCrmGroups();
    }, []),
  );

  const [filters, setFilters] = useState(defaultClientFilters);
  const [isSearching, setIsSearching] = useState(false);
  const { customerCategory } = filters;
  // The category is blanked first, because the chip row already shows it. A chosen chip alone
  // therefore leaves this empty and keeps the search button, while a name searched for fills it
  // and brings the button that removes the filters.
  const searchedFor = describeFilters(
    { ...filters, customerCategory: '' },
    defaultClientFilters,
    ['fullName', 'email', 'phone', 'mobile'],
    dateFilterTitles,
  );
  // Besides the filters themselves the query takes the order as a word: "asc" becomes OLDEST and
  // any other value NEWEST.
  const { clients, listProps } = useClientsData(
    selectedBusinessId,
    filters,
    filters.order === 'asc' ? 'OLDEST' : 'NEWEST',
    null,
    '',
    defaultClientFilters,
  );
  const isLoading = isLoadingCategories || listProps.isLoading;
  // Keeps the chips and buttons in place when a filter leaves nobody, as there would otherwise be
  // no way to undo it.
  const isFiltered = Boolean(customerCategory) || searchedFor.length > 0;

  // The row for retrying appears only once loading has ended without categories. Picking a chip
  // starts from the default filters, so it also drops a search, and removing the search resets the
  // category in turn. While the categories load, the list gets no clients, even if some have
  // already arrived.
  return (
    <ScreenContainer navigation={navigation} title={t('PEOPLE_ACCOUNT_LIST')} hasFlatlist>
      {customerCategories.length || isLoadingCategories ? null : (
        <RetryRow text={t('QUICK_FILTERS_NOT_LOADED')} onRetry={() => void loadCustomerCategories()} />
      )}
      {clients.length || isFiltered ? (
        <>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, paddingEnd: 16 }}>
            <View style={{ flex: 1 }}>
              <ChipRow
                chips={[ALL, ...customerCategories].map((id) => ({ id, label: t(id) }))}
                selected={customerCategory || ALL}
                onSelect={(id) => setFilters({ ...defaultClientFilters, customerCategory: id === ALL ? '' : id })}
                label={t('peopleGroups')}
              />
            </View>
            {searchedFor.length ? (
              <ToolButton
                icon="close"
                label={t('REMOVE_ALL_FILTERS')}
                onPress={() => setFilters(defaultClientFilters)}
              />
            ) : (
              <ToolButton icon="search" label={t('SEARCH')} onPress={() => setIsSearching(true)} />
            )}
          </View>
          <ActiveFilters texts={searchedFor} />
        </>
      ) : null}
      <RecordList
        {...listProps}
        question={[filters]}
        isLoading={isLoading}
        data={isLoadingCategories ? [] : clients}
        renderItem={({ item }) => (
          <ClientCard
            hasInitial
            clientData={item}
            onPress={(clientData) => navigation.navigate('PeopleAccountFlowSlugList', { clientData })}
            detail={
              <AppText numberOfLines={1} style={{ fontSize: 12 }}>
                {t(item.customerCategory)}
              </AppText>
            }
            end={<AppIcon name={isRtl() ? 'chevron-left' : 'chevron-right'} size={16} />}
          />
        )}
        emptyState={
          <EmptyPage
            isFiltered={searchedFor.length > 0}
            title={t(searchedFor.length ? 'nothingFound' : 'NO_PEOPLE_ADDED')}
          />
        }
      />
      {isSearching ? (
        <ClientFilterModal
          onModalClose={() => setIsSearching(false)}
          filters={filters}
          handleFilter={(next) => {
            setIsSearching(false);
            // Replaces the whole filter object, the category included, so what the dialog returns
            // has to be complete.
            setFilters(next);
          }}
          accountingFilter
        />
      ) : null}
    </ScreenContainer>
  );
});

export default screenOfBusiness('PEOPLE_ACCOUNT_LIST', PeopleAccountFlowList);
