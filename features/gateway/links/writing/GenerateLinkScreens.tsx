/*
 * Leads through four screens, with the route params as the only store between them. Each screen
 * draws a step and, on "next", navigates with the params it was given plus the step's own result.
 * The last one merges the three results into a single form. The screens therefore have to be
 * entered in order, since a later one reads what an earlier one put into the params.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { LinkRoutes } from '@/features/gateway/links/linkRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { EventStep } from './EventStep';
import { ItemTotals } from './ItemTotals';
import { ItemsStep } from './ItemsStep';
import { LinkDetailsStep } from './LinkDetailsStep';
import { PayerFormStep } from './PayerFormStep';
import { PropertiesStep } from './PropertiesStep';

/*
 * A link that sells items, or places at an event, in four steps. Each reads what the ones before have handed on.
 */

export function GeneratePaymentLinkScreen01() {
  const navigation = useNavigation<StackNavigation<LinkRoutes>>();
  const { type, isEditing, linkData } = useRoute<RouteProp<LinkRoutes, 'GeneratePaymentLinkScreen01'>>().params;
  // Both steps take the same props and call onNext with the same kind of data, so one piece of JSX
  // serves either. The event step fills in eventDetail, and the items step itemsDetail and
  // calculatedTotalPrice. Any type other than EVENT gets the items step.
  const Step = type === 'EVENT' ? EventStep : ItemsStep;
  return (
    <Step
      isEditing={isEditing}
      linkData={linkData}
      onNext={(step01Data) =>
        navigation.navigate('GeneratePaymentLinkScreen02', { type, isEditing, linkData, step01Data })
      }
    />
  );
}

export function GeneratePaymentLinkScreen02() {
  const navigation = useNavigation<StackNavigation<LinkRoutes>>();
  const { params } = useRoute<RouteProp<LinkRoutes, 'GeneratePaymentLinkScreen02'>>();
  const { isEditing, linkData, step01Data } = params;
  // An event brings neither items nor a total. The empty list then makes ItemTotals draw nothing,
  // and the details step gets no proposed price. The price is also undefined when an existing
  // link's items were left unchanged.
  const { itemsDetail = [], calculatedTotalPrice } = step01Data;
  return (
    <LinkDetailsStep
      isEditing={isEditing}
      linkData={linkData}
      proposedPrice={calculatedTotalPrice}
      step={2}
      steps={4}
      onBack={navigation.goBack}
      onNext={(step02Data) => navigation.navigate('GeneratePaymentLinkScreen03', { ...params, step02Data })}
      footer={<ItemTotals items={itemsDetail} />}
    />
  );
}

export function GeneratePaymentLinkScreen03() {
  const navigation = useNavigation<StackNavigation<LinkRoutes>>();
  // The params are spread into the next route whole, so type, linkData and the earlier results
  // travel along without being named here. A field added to an earlier step gets through by
  // itself.
  const { params } = useRoute<RouteProp<LinkRoutes, 'GeneratePaymentLinkScreen03'>>();
  return (
    <PayerFormStep
      isEditing={params.isEditing}
      linkData={params.linkData}
      step={3}
      steps={4}
      onBack={navigation.goBack}
      onNext={(step03Data) => navigation.navigate('GeneratePaymentLinkScreen04', { ...params, step03Data })}
    />
  );
}

export function GeneratePaymentLinkScreen04() {
  const navigation = useNavigation<StackNavigation<LinkRoutes>>();
  const { params } = useRoute<RouteProp<LinkRoutes, 'GeneratePaymentLinkScreen04'>>();
  // The results are spread in the order of the steps, so a later step would win if two used the
  // same field name. linkData isn't part of the form and goes to the step separately.
  const { type, isEditing, linkData, step01Data, step02Data, step03Data } = params;
  return (
    <PropertiesStep
      isEditing={isEditing}
      linkData={linkData}
      form={{ type, ...step01Data, ...step02Data, ...step03Data }}
      step={4}
      steps={4}
      onBack={navigation.goBack}
    />
  );
}
