import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { RefreshControl } from '@/ui/lists/RefreshControl';
import { scrollsBehindTabBar } from '@/ui/look/layout';
import { TabStrip } from '@/ui/tabs/TabStrip';
import { bankSession } from '@/session/bankSession';
import { AccountSkeleton } from './AccountSkeleton';
import { AccountSlides } from './AccountSlides';
import { DepositOperationsMenu } from './menu/DepositOperationsMenu';
import { ReplaceConnectionModal } from './ReplaceConnectionModal';
import { useAccountData } from './useAccountData';

const TAB_BAR_ROOM = 72;

const tabNames = ['OPERATIONS', 'DEPOSITS', 'CARDS'] as const;
type TabName = (typeof tabNames)[number];

/** The bank account of the business: what its owner can do there, and what it holds. Others see the deposits they may see. */
export const SingleBankingScreen = observer(function SingleBankingScreen({
  onManage,
}: {
  /** Opens what can be done with the account as a whole, where the user may do anything. */
  onManage?: () => void;
}) {
  const { t } = useTranslation();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const [chosenTab, setChosenTab] = useState<TabName>('OPERATIONS');
  const isOwner = businessStore.selectedBankDetailsObj.isAdmin === true;
  const tab = isOwner ? chosenTab : 'DEPOSITS';
  const { isLoading, failure, foreignDeposits, retry, refresh } = useAccountData(
    tab === 'CARDS' ? 'cards' : 'deposits',
  );
  const hasDeposits = bankSession.state.allDeposits.length > 0;

  return (
    <View style={{ flex: 1, backgroundColor: major }}>
      {isLoading ? (
        <AccountSkeleton />
      ) : (
        <ScrollView
          refreshControl={<RefreshControl {...refresh} tintColor={minor} />}
          style={[{ flex: 1 }, scrollsBehindTabBar]}
          contentContainerStyle={{ gap: 16, paddingTop: isOwner ? 0 : 16, paddingBottom: 16 + TAB_BAR_ROOM }}
        >
          {isOwner ? (
            <TabStrip
              tabs={tabNames.map((name) => ({ name, label: t(name) }))}
              activeName={tab}
              onSelect={setChosenTab}
              indicatorStyle={{ backgroundColor: minor }}
            />
          ) : null}
          {tab === 'OPERATIONS' ? (
            <View style={{ paddingHorizontal: 16 }}>
              <DepositOperationsMenu isWithoutDeposits={Boolean(failure) && !hasDeposits} />
            </View>
          ) : failure && (tab === 'CARDS' || !hasDeposits) ? (
            <LoadFailed failure={failure} onRetry={retry} />
          ) : (
            <AccountSlides key={tab} shows={tab} isOwner={isOwner} onManage={onManage} />
          )}
        </ScrollView>
      )}
      <ReplaceConnectionModal deposits={foreignDeposits} onReplaced={retry} />
    </View>
  );
});
