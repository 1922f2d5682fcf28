import { useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { DocumentEditor } from '@/features/documents/editor/DocumentEditor';
import type { EstimateRoutes } from '@/features/estimates/estimateRoutes';
import { useFormKey } from '@/ui/pages/useFormKey';
import { estimateKind, toOpenedEstimate, useEstimateOperations } from './estimateKind';

/** Writes an estimate, or changes one. */
export default observer(function AddEstimateScreen() {
  const { params } = useRoute<RouteProp<EstimateRoutes, 'AddEstimateScreen'>>();
  const { estimate, isDuplicate, shouldNavigateToItems } = params ?? {};
  const operations = useEstimateOperations(businessStore.selectedBusinessId);
  return (
    <DocumentEditor
      key={useFormKey(params)}
      kind={estimateKind}
      operations={operations}
      record={estimate && toOpenedEstimate(estimate)}
      isDuplicate={isDuplicate}
      shouldNavigateToItems={shouldNavigateToItems}
    />
  );
});
