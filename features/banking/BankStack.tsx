import { useEffect, useState, type ReactNode } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { getReferralCampaignStatus } from '@/api/appSettings';
import { BuildFlags } from '@/core/buildFlags';
import { preferencesStore } from '@/core/stores/preferences';
import { CreateBusinessModal } from '@/features/business/shared/CreateBusinessModal';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { createAppStack } from '@/ui/pages/appStack';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import { NotAuthorizedScreen } from '@/ui/pages/NotAuthorizedScreen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { Loading } from '@/ui/waiting/Loading';
import { SingleBankingScreen } from './account/SingleBankingScreen';
import { begunAtBank } from './connect/begunAtBank';
import { SingleBankingStartScreen } from './connect/SingleBankingStartScreen';
import { useConnectOwn } from './connect/useConnectOwn';
import { useBankConnections } from '@/features/banking/shared/connection/useBankConnections';
import { useSecretScreen } from './shared/secrets/useSecretScreen';
import { SingleBankingLoginScreen } from './signIn/SingleBankingLoginScreen';
import { BankingManageModal, canManageBank } from './tab/BankingManageModal';
import { bankRoute, type BankRoutes } from './tab/bankRoute';
import { BankTopBar } from './tab/BankTopBar';
import { DisconnectAccountsScreen } from './tab/DisconnectAccountsScreen';
import { handleBankLogout } from './tab/disconnectBank';
import { DisconnectBankModal } from './tab/DisconnectBankModal';

const { Navigator, Screen } = createAppStack<BankRoutes>();

/** What the tab holds for its pages, which stand below its bar and inside its frame. */
interface TabActions {
  setShowBusinessCreateModal: (isVisible: boolean) => void;
  reload: () => void;
  /** Left out where there is nothing to manage. */
  onManage?: () => void;
}

const pages: Record<keyof BankRoutes, (actions: TabActions) => ReactNode> = {
  SingleBankingStartScreen: (actions) => <SingleBankingStartScreen {...actions} />,
  SingleBankingScreen: ({ onManage }) => <SingleBankingScreen onManage={onManage} />,
  SingleBankingLoginScreen: () => <SingleBankingLoginScreen />,
  DisconnectAccountsScreen: ({ reload }) => <DisconnectAccountsScreen reload={reload} />,
  EmptyBankScreen: () => null,
  NotAuthorizedScreen: () => <NoAccess />,
};

const NoAccess = () => <NotAuthorizedScreen navigation={useNavigation<AppNavigation>()} />;

/** Whether the tab's bar offers the campaign of invitations. Without an answer the last one counts. */
async function askForReferralCampaign() {
  const reply = await getReferralCampaignStatus();
  if (reply?.success) preferencesStore.updateIsReferralCampaignEnabled(Boolean(reply.itemInfo?.isEnable));
}

/** The bank tab. It shows one page at a time, and there is no way back to the one before. */
export default observer(function BankStack() {
  useSecretScreen(!BuildFlags.isQuorinVersion);
  const { isLoading, hasFailed, reload } = useBankConnections();
  const [isManaging, setIsManaging] = useState(false);
  const [isDisconnecting, setIsDisconnecting] = useState(false);
  const { connectOwn, connectOwnDialogs } = useConnectOwn(reload);
  const [isCreatingBusiness, setIsCreatingBusiness] = useState(false);
  useEffect(() => void askForReferralCampaign(), []);
  const onManage = canManageBank() ? () => setIsManaging(true) : undefined;
  // The session may end while the sheet is open.
  if (isManaging && !onManage) setIsManaging(false);

  if (isLoading)
    return (
      <ScreenFrame>
        <Loading />
      </ScreenFrame>
    );
  const route = bankRoute();
  return (
    <ScreenFrame>
      <BankTopBar onManage={onManage} />
      {hasFailed ? (
        <LoadFailed onRetry={reload} />
      ) : (
        <Navigator>
          <Screen key={route} name={route}>
            {() => pages[route]({ setShowBusinessCreateModal: setIsCreatingBusiness, reload, onManage })}
          </Screen>
        </Navigator>
      )}
      <BankingManageModal
        isModalVisible={isManaging}
        setIsModalVisible={setIsManaging}
        setShowAlertModal={setIsDisconnecting}
        onConnectOwn={connectOwn}
        handleBankLogout={handleBankLogout}
      />
      {isDisconnecting ? <DisconnectBankModal onClose={() => setIsDisconnecting(false)} /> : null}
      {connectOwnDialogs}
      <CreateBusinessModal
        isModalVisible={isCreatingBusiness}
        onModalClose={() => {
          setIsCreatingBusiness(false);
          delete begunAtBank.current;
        }}
        onSuccess={() => setIsCreatingBusiness(false)}
      />
    </ScreenFrame>
  );
});
