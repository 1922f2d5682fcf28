import { useFocusEffect } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { stackOf } from '@/ui/pages/stackOf';
import { ChooseGatewayTypeScreen } from './request/ChooseGatewayTypeScreen';
import { RequestGatewayContractConfirmScreen } from './request/RequestGatewayContractConfirmScreen';
import { RequestGatewayStartScreen } from './request/RequestGatewayStartScreen';
import { RequestGatewayStep1Screen } from './request/RequestGatewayStep1Screen';
import { RequestGatewayStep2Screen } from './request/RequestGatewayStep2Screen';
import { RequestGatewayStep3Screen } from './request/RequestGatewayStep3Screen';
import { RequestGatewayStep4Screen } from './request/RequestGatewayStep4Screen';
import { RequestGatewayStep5Screen } from './request/RequestGatewayStep5Screen';
import { RequestGatewayStep6Screen } from './request/RequestGatewayStep6Screen';
import { RequestGatewayStep6TerminalInfoScreen } from './request/RequestGatewayStep6TerminalInfoScreen';
import { RequestGatewayStep7Screen } from './request/RequestGatewayStep7Screen';
import { RequestIPGContextProvider } from './request/draft/RequestIPGContext';

export type RequestGatewayRoutes = {
  RequestGatewayStartScreen: undefined;
  ChooseGatewayTypeScreen: undefined;
  RequestGatewayStep1Screen: undefined;
  RequestGatewayStep2Screen: undefined;
  RequestGatewayStep3Screen: undefined;
  RequestGatewayStep4Screen: undefined;
  RequestGatewayStep5Screen: undefined;
  RequestGatewayStep6Screen: undefined;
  RequestGatewayStep6TerminalInfoScreen: undefined;
  RequestGatewayStep7Screen: undefined;
  RequestGatewayContractConfirmScreen: { contractUrl: string; requestId?: string };
};

const Steps = stackOf<RequestGatewayRoutes>({
  RequestGatewayStartScreen: guardedScreen(() => businessStore.role === 'MANAGER', RequestGatewayStartScreen),
  ChooseGatewayTypeScreen,
  RequestGatewayStep1Screen,
  RequestGatewayStep2Screen,
  RequestGatewayStep3Screen,
  RequestGatewayStep4Screen,
  RequestGatewayStep5Screen,
  RequestGatewayStep6Screen,
  RequestGatewayStep6TerminalInfoScreen,
  RequestGatewayStep7Screen,
  RequestGatewayContractConfirmScreen,
});

/** Applying for a payment gateway of one's own, step by step. All steps write one draft. */
export default function RequestGatewayStack() {
  useFocusEffect(allowAndroidShare);
  return (
    <RequestIPGContextProvider>
      <Steps />
    </RequestIPGContextProvider>
  );
}
