/*
 * Shows the chart of one financial year as a searchable tree and starts whatever is done with its
 * nodes. The year comes from the context of the tabs, and its id selects the chart to query.
 * Pressing a node goes to its records, while its actions button stores the node and opens a menu,
 * from which the delete question can take over. A node created on another screen comes back
 * through the route params, which clears the search and is handed to the tree.
 */
import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CoaNode } from '@/api/chartOfAccounts';
import { businessStore } from '@/core/stores/business';
import type { AccountType } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { AccountingRoutes, ChartTabs } from '@/features/accounting/accountingRoutes';
import { AccountTree } from '@/features/accounting/shared/tree/AccountTree';
import { ChartToolbar } from '@/features/accounting/shared/tree/ChartToolbar';
import { useCoaJsonData } from '@/features/accounting/shared/coaQueries';
import type { SelectedLevel } from '@/features/accounting/shared/coaTree';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { EmptyList } from '@/ui/lists/EmptyList';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import type { PageDestination, StackNavigation } from '@/ui/pages/pageNavigation';
import { useKeyboardVisible } from '@/ui/pages/useKeyboardVisible';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { CoaNodeMenu } from './CoaNodeMenu';
import { useCoaTabFy, useTabYearId } from './coaTabFy';
import { DeleteNodeModal } from './DeleteNodeModal';

/** The screens with the records behind each type of account. */
const registers: Partial<Record<AccountType, PageDestination>> = {
  CASH: ['BookKeepingStack', { screen: 'CashScreen' }],
  BANK: ['BookKeepingStack', { screen: 'BanksScreen' }],
  PETTY_CASH: ['BookKeepingStack', { screen: 'PettyCashScreen' }],
  ITEM: ['AddItemStack', { screen: 'ItemsScreen' }],
  CUSTOMER: ['AddClientStack', { screen: 'ClientsScreen' }],
  OWNERS_EQUITY: ['BookKeepingStack', { screen: 'OwnersEquityScreen' }],
  CHECK: ['BookKeepingStack', { screen: 'CheckIssued' }],
  VAT: ['BookKeepingStack', { screen: 'VatScreen' }],
};

/** The tab in which the chart of accounts is searched and changed. */
export const CoaChartTabScreen = observer(function CoaChartTabScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<AccountingRoutes>>();
  const { selectedBusinessId } = businessStore;
  const { selectedFY, yearSelector } = useCoaTabFy();
  // Can be filled while selectedFY is undefined, as it falls back to the year in the business
  // store. The button for a new general type therefore builds a year from this id when it has to.
  const fyId = useTabYearId();
  const { coaJson, isLoading, isError, refetch } = useCoaJsonData(selectedBusinessId, fyId, {
    onError: ({ message }) => ToastItAlert(t(message || 'problem')),
  });
  // Undefined until CreateNodeScreen navigates back here with the node it has added.
  const added = useRoute<RouteProp<ChartTabs, 'CoAChartTab'>>().params?.added;
  const [lastAdded, setLastAdded] = useState(added);
  const [searchTerm, setSearchTerm] = useState('');
  // Setting state while rendering makes React render again before it goes on to the children, so
  // the tree does not get the new node together with the old search. Storing the new value ends
  // the repetition. Objects are compared by identity, so a second node with the same parent and
  // name still counts as new.
  if (added !== lastAdded) {
    setLastAdded(added);
    // It could hide the new node.
    setSearchTerm('');
  }
  /** The node whose menu was opened last. */
  const [selectedLevel, setSelectedLevel] = useState<SelectedLevel>();
  // One value for both windows, so that the menu and the delete question are not open together.
  const [openWindow, setOpenWindow] = useState<'menu' | 'delete'>();
  const isKeyboardVisible = useKeyboardVisible();
  const hasChart = coaJson.length > 0;

  const openAccount = (slug: string, { accountType, name }: CoaNode) => {
    if (accountType === 'ACCOUNT') {
      navigation.navigate('BookKeepingStack', { screen: 'AccountDetailsScreen', params: { slug, name } });
      return;
    }
    // A node without a type, or with one that has no entry in registers, leads nowhere. CASH, for
    // example, opens CashScreen.
    const register = accountType && registers[accountType];
    if (register) navigation.navigate(...register);
  };

  // Stays in use only when loading has ended without an error and the chart is empty.
  let body = (
    <View style={{ flex: 1, justifyContent: 'center', padding: 16 }}>
      <EmptyList title={t('NO_DATA_FOUND')} />
    </View>
  );
  if (isLoading) body = <Loading />;
  else if (hasChart) {
    // Tested before isError, so a chart that is already there stays in sight when a later request
    // fails.
    body = (
      <AccountTree
        generalTypes={coaJson}
        searchTerm={searchTerm}
        added={added}
        handleSelect={openAccount}
        onPressActions={(node) => {
          // The node is kept after the menu closes, because the delete question still needs it.
          setSelectedLevel(node);
          setOpenWindow('menu');
        }}
      />
    );
  } else if (isError) {
    body = (
      <View style={{ flex: 1 }}>
        <LoadFailed onRetry={() => void refetch()} />
      </View>
    );
  }

  // The menu's onClose clears openWindow only while it still says 'menu'. A close that comes after
  // onDelete thus leaves the delete question open. The key gives each node a menu with its own
  // busy state.
  return (
    <View style={{ flex: 1 }}>
      <ChartToolbar
        yearSelector={yearSelector}
        hasChart={hasChart}
        searchTerm={searchTerm}
        setSearchTerm={setSearchTerm}
      />
      {body}
      {isKeyboardVisible ? null : (
        <View style={{ padding: 16 }}>
          <PrimaryButton
            title={t('ADD_GENERAL_TYPE')}
            deactive={!fyId}
            onPress={() => navigation.navigate('CreateCoAFirstScreen', { selectedFY: selectedFY ?? { _id: fyId } })}
          />
        </View>
      )}
      {selectedLevel ? (
        <>
          {openWindow === 'menu' ? (
            <CoaNodeMenu
              key={selectedLevel._id}
              node={selectedLevel}
              fyId={fyId}
              onClose={() => setOpenWindow((open) => (open === 'menu' ? undefined : open))}
              onDelete={() => setOpenWindow('delete')}
            />
          ) : null}
          {openWindow === 'delete' ? (
            <DeleteNodeModal node={selectedLevel} fyId={fyId} onClose={() => setOpenWindow(undefined)} />
          ) : null}
        </>
      ) : null}
    </View>
  );
});
