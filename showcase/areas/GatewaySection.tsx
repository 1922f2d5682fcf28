/*
 * Opens gateway screens directly from a small entrance page with three buttons. A press loads the
 * terminals, takes the first one and passes it, or its first payment link, as a parameter to a
 * screen nested in the gateway stack. Both pages sit in one navigator, so going back from the
 * stack returns to the buttons.
 */
import { useEffect } from 'react';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { getTerminalPaymentLinks } from '@/api/gateway';
import { t } from '@/core/translations/LanguageProvider';
import PeloraPayStack from '@/features/gateway/PeloraPayStack';
import type { GatewayReportRoutes } from '@/features/gateway/reports/reportRoutes';
import { loadTerminals } from '@/features/gateway/terminals/selectedTerminal';
import { say } from '@/showcase/Group';
import { startSession } from '@/showcase/startSession';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { createAppStack } from '@/ui/pages/appStack';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

const Stack = createAppStack();

function Entrance() {
  const navigation = useNavigation<AppNavigation>();
  // An effect may return only a cleanup function or undefined, so void drops the promise.
  useEffect(() => void startSession(), []);
  // Needs a terminal and then a link of that terminal. Without a terminal the && stops before the
  // second request, and with an empty list of links at(0) gives undefined; either way the press
  // leads nowhere.
  const editLink = async () => {
    const terminal = (await loadTerminals())?.data?.at(0);
    const linkData = terminal && (await getTerminalPaymentLinks(terminal.id))?.data?.at(0);
    if (linkData) navigation.navigate('PeloraPayStack', { screen: 'EditPaymentLinkScreen', params: { linkData } });
  };
  // The key type limits callers to report screens, which take the same selectedTerminal parameter.
  const openReport = async (screen: keyof GatewayReportRoutes) => {
    const selectedTerminal = (await loadTerminals())?.data?.at(0);
    if (selectedTerminal) navigation.navigate('PeloraPayStack', { screen, params: { selectedTerminal } });
  };
  return (
    <View style={{ flex: 1, justifyContent: 'center', gap: 16, padding: 16 }}>
      <SecondaryButton title={say('A link on one page', 'لینک در یک صفحه')} onPress={() => void editLink()} />
      <SecondaryButton title={t('SETTLEMENT_REPORT')} onPress={() => void openReport('SettledReportScreen')} />
      <SecondaryButton title={t('TODAY_TRANSACTIONS')} onPress={() => void openReport('TodayReportScreen')} />
    </View>
  );
}

/** The gateway's screens to which no button leads, for whoever is signed in on this device. */
export default function GatewaySection() {
  // The names must match the strings given to navigate above. The first screen is the one shown at
  // the start.
  return (
    <Stack.Navigator>
      {/* Where the way out leads. */}
      <Stack.Screen name="Tabs" component={Entrance} />
      <Stack.Screen name="PeloraPayStack" component={PeloraPayStack} />
    </Stack.Navigator>
  );
}
