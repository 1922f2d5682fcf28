import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import type { ScrollViewProps } from 'react-native';
import { getEstimateStates } from '@/api/estimates';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { EstimateRoutes } from '@/features/estimates/estimateRoutes';
import { estimateStateText } from '@/features/estimates/shared/EstimateStateChip';
import { DEFAULT_ESTIMATE_FILTERS, type EstimateFilters } from '@/features/estimates/shared/estimateFilters';
import { useEstimates } from '@/features/estimates/shared/estimateQueries';
import { DocumentRows } from '@/features/invoices/shared/list/DocumentRows';
import { DocumentToolbar } from '@/features/invoices/shared/list/DocumentToolbar';
import { useDocumentFilters, type DocumentListState } from '@/features/invoices/shared/list/useDocumentFilters';
import { useDocumentStates } from '@/features/invoices/shared/list/useDocumentStates';
import { FloatingAddButton, useCollapse } from '@/ui/buttons/FloatingAddButton';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { EstimateCard } from './EstimateCard';
import { EstimateFilterModal } from './EstimateFilterModal';

/** The estimates of the selected business, with the drafts that this device keeps. */
const EstimatesScreen = observer(function EstimatesScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<EstimateRoutes>>();
  const { isCollapsed, onScroll } = useCollapse();
  const list = useDocumentFilters(DEFAULT_ESTIMATE_FILTERS, 'estimateNumber');
  return (
    <ScreenContainer navigation={navigation} title={t('ESTIMATES')} hasFlatlist>
      <DocumentToolbar list={list} defaults={DEFAULT_ESTIMATE_FILTERS} FilterModal={EstimateFilterModal} />
      <EstimateRows
        question={list.question}
        handleStateSelect={list.handleStateSelect}
        handlePullToRefresh={list.handlePullToRefresh}
        onScroll={onScroll}
      />
      {businessStore.hasAuthority('CREATE_ESTIMATE') ? (
        <FloatingAddButton
          title={t('ADD_ESTIMATE')}
          isCollapsed={isCollapsed}
          onPress={() => navigation.push('AddEstimateScreen')}
        />
      ) : null}
    </ScreenContainer>
  );
});

type EstimateRowsProps = Pick<
  DocumentListState<EstimateFilters>,
  'question' | 'handleStateSelect' | 'handlePullToRefresh'
> & { onScroll: ScrollViewProps['onScroll'] };

const EstimateRows = observer(function EstimateRows({ onScroll, ...list }: EstimateRowsProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<EstimateRoutes>>();
  const documents = useEstimates(businessStore.selectedBusinessId, list.question.filters, list.question.sort);
  const states = useDocumentStates(businessStore.estimateStates, businessStore.updateEstimateState, getEstimateStates);
  const mayCreate = businessStore.hasAuthority('CREATE_ESTIMATE');
  return (
    <DocumentRows
      list={list}
      defaults={DEFAULT_ESTIMATE_FILTERS}
      documents={documents}
      states={states}
      chipText={estimateStateText}
      canHurry
      renderDocument={(estimate) => <EstimateCard estimateData={estimate} />}
      drafts={{
        kind: 'estimate',
        icon: 'estimate',
        open: (estimate) => navigation.push('AddEstimateScreen', { estimate }),
      }}
      texts={{
        name: t('ESTIMATES'),
        none: t('NO_ESTIMATE_CREATED'),
        notFound: t('NO_ESTIMATE_FOUND'),
        first: mayCreate ? t('ADD_ESTIMATE_DESCRIPTION') : undefined,
      }}
      hasAddButton={mayCreate}
      onScroll={onScroll}
    />
  );
});

export default screenOfBusiness('ESTIMATES', EstimatesScreen);
