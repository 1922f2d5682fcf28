import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { PayTerminal } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { EnabledPaymentLinksList } from '@/features/gateway/links/list/PaymentLinksList';
import { SharedSettledList } from '@/features/gateway/reports/payments/SharedSettledList';
import {
  DedicatedNotSettledList,
  DedicatedSettledList,
} from '@/features/gateway/reports/provider/DedicatedReportLists';
import { usePspLogin } from '@/features/gateway/reports/provider/usePspLogin';
import { SettlementsList } from '@/features/gateway/reports/settlements/SettlementsList';
import { useSelectedTerminal } from '@/features/gateway/terminals/selectedTerminal';
import { ownDirection } from '@/ui/look/leftToRight';
import { CollapsibleTabView } from '@/ui/tabs/CollapsibleTabView';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { TerminalHeader } from './TerminalHeader';
import { TerminalSettingsActionModal } from './TerminalSettingsActionModal';
import { TerminalShareActionsModal } from './TerminalShareActionsModal';

/** The page of the selected terminal. */
export const TerminalDashboard = observer(function TerminalDashboard() {
  const selectedTerminal = useSelectedTerminal();
  if (!selectedTerminal) return null;
  if (selectedTerminal.status === 'LOCKED') return <LockNotice reason={selectedTerminal.lockReason} />;
  // A new key for each terminal, as the logins to reports differ.
  return <OpenTerminal key={selectedTerminal.id} selectedTerminal={selectedTerminal} />;
});

function LockNotice({ reason }: { reason?: string }) {
  const { t } = useTranslation();
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 }}>
      <Heading style={{ textAlign: 'center' }}>{t('YOUR_TERMINAL_HAS_BEEN_LOCKED')}</Heading>
      {reason ? (
        <AppText style={{ textAlign: 'center' }}>{`${t('LOCK_REASON')}: ${ownDirection(reason)}`}</AppText>
      ) : null}
      <AppText style={{ textAlign: 'center' }}>{t('FOR_MORE_INFORMATION_PLEASE_CONTACT_SUPPORT')}</AppText>
    </View>
  );
}

const OpenTerminal = observer(function OpenTerminal({ selectedTerminal }: { selectedTerminal: PayTerminal }) {
  const { t } = useTranslation();
  const [isSharing, setIsSharing] = useState(false);
  const [isManaging, setIsManaging] = useState(false);
  const isShared = selectedTerminal.type === 'SHARED';
  const { login, findLogin, askForLogin, loginDialog } = usePspLogin(selectedTerminal);
  const dedicated = { login, onLogin: askForLogin };
  return (
    <>
      <CollapsibleTabView
        header={
          <TerminalHeader
            selectedTerminal={selectedTerminal}
            onShare={() => setIsSharing(true)}
            onManage={() => setIsManaging(true)}
          />
        }
        headerHeight={370}
        tabs={[
          { name: 'CREATED_PAYMENT_LINKS', label: t('CREATED_PAYMENT_LINKS'), content: <EnabledPaymentLinksList /> },
          {
            name: 'TRANSACTION_NOT_SETTLED',
            label: t(isShared ? 'TRANSACTIONS' : 'TRANSACTION_NOT_SETTLED'),
            content: isShared ? (
              <SharedSettledList selectedTerminal={selectedTerminal} />
            ) : (
              <DedicatedNotSettledList {...dedicated} />
            ),
          },
          {
            name: 'TRANSACTION_SETTLED',
            label: t('SETTLEMENTS'),
            content: isShared ? <SettlementsList /> : <DedicatedSettledList {...dedicated} />,
          },
        ]}
        onTabChange={(tab) => tab > 0 && findLogin()}
      />
      {loginDialog}
      <TerminalShareActionsModal
        selectedTerminal={selectedTerminal}
        isModalVisible={isSharing}
        setIsModalVisible={setIsSharing}
      />
      <TerminalSettingsActionModal
        selectedTerminal={selectedTerminal}
        isModalVisible={isManaging}
        setIsModalVisible={setIsManaging}
      />
    </>
  );
});
