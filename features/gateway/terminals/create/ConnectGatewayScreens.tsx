import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { TerminalRoutes } from '@/features/gateway/terminals/terminalRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AddressStep } from './AddressStep';
import { DetailsStep } from './DetailsStep';
import { LogoStep } from './LogoStep';
import { MerchantStep } from './MerchantStep';

/*
 * A terminal that the business has already, in four steps. Each hands on what it was given, and its own part.
 */

export function ConnectGatewayStep1Screen() {
  const navigation = useNavigation<StackNavigation<TerminalRoutes>>();
  return <MerchantStep onNext={(account) => navigation.navigate('ConnectGatewayStep2Screen', account)} />;
}

export function ConnectGatewayStep2Screen() {
  const navigation = useNavigation<StackNavigation<TerminalRoutes>>();
  const { params } = useRoute<RouteProp<TerminalRoutes, 'ConnectGatewayStep2Screen'>>();
  return (
    <AddressStep onNext={(identity) => navigation.navigate('ConnectGatewayStep3Screen', { ...params, identity })} />
  );
}

export function ConnectGatewayStep3Screen() {
  const navigation = useNavigation<StackNavigation<TerminalRoutes>>();
  const { params } = useRoute<RouteProp<TerminalRoutes, 'ConnectGatewayStep3Screen'>>();
  return <DetailsStep onNext={(texts) => navigation.navigate('ConnectGatewayStep4Screen', { ...params, ...texts })} />;
}

export function ConnectGatewayStep4Screen() {
  const { params } = useRoute<RouteProp<TerminalRoutes, 'ConnectGatewayStep4Screen'>>();
  return <LogoStep facts={params} />;
}
