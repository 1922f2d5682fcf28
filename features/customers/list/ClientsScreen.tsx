import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import type { ClientRoutes } from '@/features/customers/AddClientStack';
import type { ClientForm } from '@/features/customers/shared/clientQueries';
import { useCrmGroups } from '@/features/customers/shared/crmGroups';
import { FloatingAddButton, useCollapse } from '@/ui/buttons/FloatingAddButton';
import { RetryRow } from '@/ui/lists/RetryRow';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import { TabStrip } from '@/ui/tabs/TabStrip';
import { contactScopes, type ContactScope } from './clientFilters';
import { ClientRows } from './ClientRows';
import { ClientsMenu } from './ClientsMenu';
import { ClientsToolbar } from './ClientsToolbar';
import { NewClientTypeModal } from './NewClientTypeModal';
import { useClientFilters } from './useClientFilters';

const scopeNames = { ALL: 'ALL', EXTERNAL: 'EXTERNAL_CONTACTS', INTERNAL: 'INTERNAL_CONTACTS' } as const;

/** Everybody that the selected business deals with, its own people, and the drafts that this device keeps. */
const ClientsScreen = observer(function ClientsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<ClientRoutes>>();
  const { params } = useRoute<RouteProp<ClientRoutes, 'ClientsScreen'>>();
  const [isTypeModalVisible, setIsTypeModalVisible] = useState(false);
  const [isMenuVisible, setIsMenuVisible] = useState(false);
  const { isCollapsed, onScroll } = useCollapse();
  const mayCreate = businessStore.hasAuthority('CREATE_CUSTOMER');
  const { groups, hasFailed, reload } = useCrmGroups();
  const list = useClientFilters(groups);

  // The screen may be open already when the user asks for a new client. The parameter is removed, so that it works
  // once.
  useEffect(() => {
    if (!params?.createIsVisible) return;
    setIsTypeModalVisible(true);
    navigation.setParams({ createIsVisible: undefined });
  }, [params, navigation]);
  const openClient = useLatestCallback((clientData: ClientForm) =>
    navigation.navigate('ClientDetailsScreen', { clientData, groupList: groups }),
  );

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
      {hasFailed && list.scope !== 'INTERNAL' ? (
        <RetryRow text={t('QUICK_FILTERS_NOT_LOADED')} onRetry={reload} />
      ) : null}
      <ClientRows
        {...list.question}
        isTyping={list.search.isTyping}
        groups={groups}
        selectChip={list.selectChip}
        closeSearch={list.closeSearch}
        openClient={openClient}
        onScroll={onScroll}
      />
      {mayCreate ? (
        <FloatingAddButton
          title={t('CREATE_NEW_PEOPLE')}
          isCollapsed={isCollapsed}
          onPress={() => setIsTypeModalVisible(true)}
        />
      ) : null}
      {isMenuVisible ? <ClientsMenu onClose={() => setIsMenuVisible(false)} navigation={navigation} /> : null}
      <NewClientTypeModal
        isModalVisible={isTypeModalVisible && mayCreate}
        onModalClose={() => setIsTypeModalVisible(false)}
        navigation={navigation}
      />
    </ScreenContainer>
  );
});

export default screenOfBusiness('PEOPLE', ClientsScreen);
