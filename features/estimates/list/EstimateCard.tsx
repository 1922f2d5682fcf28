import { useNavigation } from '@react-navigation/native';
import type { Estimate } from '@/api/estimates';
import { t } from '@/core/translations/LanguageProvider';
import { DocumentCard } from '@/features/documents/list/DocumentCard';
import type { EstimateRoutes } from '@/features/estimates/estimateRoutes';
import { EstimateStateChip } from '@/features/estimates/shared/EstimateStateChip';
import type { StackNavigation } from '@/ui/pages/pageNavigation';

export function EstimateCard({ estimateData }: { estimateData: Estimate }) {
  const navigation = useNavigation<StackNavigation<EstimateRoutes>>();
  const { estimateNumber, customerInfo, totalEstimatePrice, createDate, dueDate, state } = estimateData;
  return (
    <DocumentCard
      icon="estimate"
      name={customerInfo?.customerDisplayName}
      number={estimateNumber}
      total={totalEstimatePrice}
      createDate={createDate}
      dueDate={dueDate}
      dueTitle={t('VALID_TILL')}
      onPress={() => navigation.navigate('EstimateDetailsScreen', { estimateDetails: estimateData })}
    >
      <EstimateStateChip state={state} />
    </DocumentCard>
  );
}
