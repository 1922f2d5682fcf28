import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import type { ClientRoutes } from '@/features/customers/AddClientStack';
import { ADD_BUTTON_ROOM, FloatingAddButton, useCollapse } from '@/ui/buttons/FloatingAddButton';
import { ClientCard } from '@/features/customers/shared/ClientCard';
import type { ClientForm } from '@/features/customers/shared/clients';
import { useCrmGroups } from '@/features/customers/shared/crmGroups';
import { ChipRow } from '@/ui/lists/ChipRow';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import { RecordSkeleton } from '@/ui/lists/RecordSkeleton';
import { AddBusinessFirst } from '@/ui/pages/AddBusinessFirst';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/ScreenContainer';
import { TabStrip } from '@/ui/tabs/TabStrip';
import { chipsOf, contactScopes, type ContactScope } from './clientFilters';
import { ClientsMenu } from './ClientsMenu';
import { ClientsToolbar } from './ClientsToolbar';
import { NewClientTypeModal } from './NewClientTypeModal';
import { useClientList } from './useClientList';

const scopeNames = { ALL: 'ALL', EXTERNAL: 'EXTERNAL_CONTACTS', INTERNAL: 'INTERNAL_CONTACTS' } as const;

/** Everybody that the selected business deals with, its own people, and the drafts that this device keeps. */
export default observer(function ClientsScreen() {
  const { t } = useTranslation();
  const { businessData, selectedBusinessId } = businessStore;
  if (!businessData.length) return <AddBusinessFirst title={t('PEOPLE')} />;
  // Filters name groups, which each business has for itself.
  return <Clients key={selectedBusinessId} />;
});

const Clients = observer(function Clients() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<ClientRoutes>>();
  const { params } = useRoute<RouteProp<ClientRoutes, 'ClientsScreen'>>();
  const [isTypeModalVisible, setIsTypeModalVisible] = useState(false);
  const [isMenuVisible, setIsMenuVisible] = useState(false);
  const { isCollapsed, scrollProps } = useCollapse();
  const { groups } = useCrmGroups();
  const mayCreate = businessStore.hasAuthority('CREATE_CUSTOMER');
  const list = useClientList();

  // The screen may be open already when another one asks for a new client.
  useEffect(() => {
    if (params?.createIsVisible) setIsTypeModalVisible(true);
  }, [params]);

  const openClient = useLatestCallback((clientData: ClientForm) =>
    navigation.navigate('ClientDetailsScreen', { clientData, groupList: groups }),
  );
  const chips = chipsOf(list.scope, groups, t);
  const { key, ...listProps } = list.listProps;

  return (
    <ScreenContainer
      navigation={navigation}
      title={t('PEOPLE')}
      hasSecondBtn
      secondBtnIcon="dots-vertical"
      secondBtnPress={() => setIsMenuVisible(true)}
      hasFlatlist
    >
      <TabStrip
        tabs={(Object.keys(contactScopes) as ContactScope[]).map((name) => ({ name, label: t(scopeNames[name]) }))}
        activeName={list.scope}
        onSelect={list.setScope}
      />
      <ClientsToolbar list={list} />
      {chips.length ? (
        <ChipRow
          chips={chips}
          selected={list.chip}
          onSelect={list.selectChip}
          count={listProps.isLoading ? 0 : list.totalCount}
          label={t('peopleGroups')}
        />
      ) : null}
      <List
        key={key}
        {...listProps}
        {...scrollProps}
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
      {mayCreate ? (
        <FloatingAddButton
          title={t('CREATE_NEW_PEOPLE')}
          isCollapsed={isCollapsed}
          onPress={() => setIsTypeModalVisible(true)}
        />
      ) : null}
      <ClientsMenu
        isModalVisible={isMenuVisible}
        onModalClose={() => setIsMenuVisible(false)}
        navigation={navigation}
      />
      <NewClientTypeModal
        isModalVisible={isTypeModalVisible}
        onModalClose={() => setIsTypeModalVisible(false)}
        navigation={navigation}
      />
    </ScreenContainer>
  );
});
