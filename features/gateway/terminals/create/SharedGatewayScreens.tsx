import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { TerminalRoutes } from '@/features/gateway/terminals/terminalRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AddressStep } from './AddressStep';
import { DetailsStep } from './DetailsStep';
import { LogoStep } from './LogoStep';
import { RulesStep } from './RulesStep';

/*
 * A terminal on the partner bank's gateway, in four steps. Each hands on what it was given, and its own part.
 */

export function RequestSharedGatewayScreen01() {
  const navigation = useNavigation<StackNavigation<TerminalRoutes>>();
  const { params } = useRoute<RouteProp<TerminalRoutes, 'RequestSharedGatewayScreen01'>>();
  return <RulesStep onNext={() => navigation.navigate('RequestSharedGatewayScreen02', params)} />;
}

export function RequestSharedGatewayScreen02() {
  const navigation = useNavigation<StackNavigation<TerminalRoutes>>();
  const { params } = useRoute<RouteProp<TerminalRoutes, 'RequestSharedGatewayScreen02'>>();
  return (
    <AddressStep
      isShared
      onNext={(identity) => navigation.navigate('RequestSharedGatewayScreen03', { ...params, identity })}
    />
  );
}

export function RequestSharedGatewayScreen03() {
  const navigation = useNavigation<StackNavigation<TerminalRoutes>>();
  const { params } = useRoute<RouteProp<TerminalRoutes, 'RequestSharedGatewayScreen03'>>();
  return (
    <DetailsStep
      isShared
      onNext={(texts) => navigation.navigate('RequestSharedGatewayScreen04', { ...params, ...texts })}
    />
  );
}

export function RequestSharedGatewayScreen04() {
  const { params } = useRoute<RouteProp<TerminalRoutes, 'RequestSharedGatewayScreen04'>>();
  return <LogoStep isShared facts={{ type: 'SHARED', ...params }} />;
}
