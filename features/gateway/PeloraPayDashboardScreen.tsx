import { useCallback, useState } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useAdTraceScreenTracking } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useOnReconnect } from '@/core/useOnReconnect';
import { CreateBusinessModal } from '@/features/business/shared/CreateBusinessModal';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { GatewayOnboardingCard } from './terminals/GatewayOnboardingCard';
import { loadTerminals } from './terminals/selectedTerminal';
import { TerminalDashboard } from './terminals/dashboard/TerminalDashboard';

const SCREEN_TOKEN = process.env.EXPO_PUBLIC_GATEWAY_DASHBOARD_SCREEN_TOKEN ?? '';

/** The tab bar lies over the page: without room for it the last row of a list could never be seen. */
const TAB_BAR_ROOM = 72;

/** The gateway tab: the selected terminal, or the way to a first one. */
export default observer(function PeloraPayDashboardScreen() {
  useAdTraceScreenTracking(SCREEN_TOKEN);
  useFocusEffect(allowAndroidShare);
  const [isCreatingBusiness, setIsCreatingBusiness] = useState(false);
  return (
    <ScreenFrame style={{ paddingBottom: TAB_BAR_ROOM }}>
      {businessStore.hasSelectedBusiness ? (
        <Terminals key={businessStore.selectedBusinessId} onCreateBusiness={setIsCreatingBusiness} />
      ) : (
        <FirstSteps onCreateBusiness={setIsCreatingBusiness} />
      )}
      <CreateBusinessModal
        isModalVisible={isCreatingBusiness}
        onModalClose={() => setIsCreatingBusiness(false)}
        onSuccess={() => setIsCreatingBusiness(false)}
      />
    </ScreenFrame>
  );
});

interface TerminalsProps {
  onCreateBusiness: (isVisible: boolean) => void;
}

/** The terminals of one business. What was read before is shown at once, and read again meanwhile. */
const Terminals = observer(function Terminals({ onCreateBusiness }: TerminalsProps) {
  const { t } = useTranslation();
  const [failure, setFailure] = useState<string>();
  const { hasFetchedPeloraPayDataBefore: hasFetched, payTerminals, role } = businessStore;

  const load = useCallback(async () => {
    setFailure(undefined);
    const companyId = businessStore.selectedBusinessId;
    const reply = await loadTerminals();
    if (reply?.success || companyId !== businessStore.selectedBusinessId) return;
    const message = reply?.message || 'problem';
    setFailure(message);
    if (businessStore.payTerminals.length) ToastItAlert(t(message));
  }, [t]);
  useFocusEffect(
    useCallback(() => {
      if (!hasFetched) void load();
    }, [hasFetched, load]),
  );
  // A terminal may have gone off since, as when a colleague with its deposit has left.
  useFocusEffect(
    useCallback(() => {
      if (businessStore.hasFetchedPeloraPayDataBefore) void loadTerminals();
    }, []),
  );

  useOnReconnect(() => {
    if (!hasFetched && failure) void load();
  });

  if (!hasFetched && failure && !payTerminals.length) {
    return <LoadFailed failure={failure} onRetry={() => void load()} />;
  }
  if (!hasFetched && !failure) {
    return (
      <View
        accessibilityRole="progressbar"
        accessibilityLabel={t('LOADING')}
        aria-busy
        style={{ padding: 16, gap: 16 }}
      >
        {[0, 1, 2].map((row) => (
          <Skeleton key={row} height={100} />
        ))}
      </View>
    );
  }
  if (payTerminals.length) return <TerminalDashboard />;
  if (role === 'MANAGER') return <FirstSteps onCreateBusiness={onCreateBusiness} />;
  if (role !== 'ACCOUNTANT') return null;
  return (
    <View style={{ flex: 1, justifyContent: 'center', padding: 24, gap: 8 }}>
      <AppText style={{ textAlign: 'center', fontSize: 16, fontWeight: '700' }}>
        {t('NO_GATEWAY_ADDED_TO_THIS_BUSINESS')}
      </AppText>
      <AppText style={{ textAlign: 'center', fontSize: 14 }}>{t('ASK_A_MANAGER_TO_ADD_A_GATEWAY')}</AppText>
    </View>
  );
});

const FirstSteps = ({ onCreateBusiness }: TerminalsProps) => (
  <ScrollView contentContainerStyle={{ padding: 16 }}>
    <GatewayOnboardingCard setShowBusinessCreateModal={onCreateBusiness} />
  </ScrollView>
);
