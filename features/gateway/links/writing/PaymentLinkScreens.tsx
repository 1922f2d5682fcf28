import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { LinkRoutes } from '@/features/gateway/links/linkRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { LinkDetailsStep } from './LinkDetailsStep';
import { PayerFormStep } from './PayerFormStep';
import { PropertiesStep } from './PropertiesStep';

/*
 * A link that only asks for money, in three steps. Each reads what the ones before have handed on.
 */

const type = 'PAYMENT';

export function PaymentLinkScreen01() {
  const navigation = useNavigation<StackNavigation<LinkRoutes>>();
  const { isEditing, linkData } = useRoute<RouteProp<LinkRoutes, 'PaymentLinkScreen01'>>().params;
  return (
    <LinkDetailsStep
      isEditing={isEditing}
      linkData={linkData}
      step={1}
      steps={3}
      onNext={(step01Data) => navigation.navigate('PaymentLinkScreen02', { type, isEditing, linkData, step01Data })}
    />
  );
}

export function PaymentLinkScreen02() {
  const navigation = useNavigation<StackNavigation<LinkRoutes>>();
  const { params } = useRoute<RouteProp<LinkRoutes, 'PaymentLinkScreen02'>>();
  return (
    <PayerFormStep
      isEditing={params.isEditing}
      linkData={params.linkData}
      step={2}
      steps={3}
      onBack={navigation.goBack}
      onNext={(step02Data) => navigation.navigate('PaymentLinkScreen03', { ...params, step02Data })}
    />
  );
}

export function PaymentLinkScreen03() {
  const navigation = useNavigation<StackNavigation<LinkRoutes>>();
  const { params } = useRoute<RouteProp<LinkRoutes, 'PaymentLinkScreen03'>>();
  const { isEditing, linkData, step01Data, step02Data } = params;
  return (
    <PropertiesStep
      isEditing={isEditing}
      linkData={linkData}
      form={{ type, ...step01Data, ...step02Data }}
      step={3}
      steps={3}
      onBack={navigation.goBack}
    />
  );
}
