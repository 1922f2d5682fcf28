import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { getEstimateStates } from '@/api/estimates';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DocumentListPage, type ListedDocuments } from '@/features/documents/list/DocumentListPage';
import { DocumentRows } from '@/features/documents/list/DocumentRows';
import { useDocumentStates } from '@/features/documents/list/useDocumentStates';
import type { EstimateRoutes } from '@/features/estimates/estimateRoutes';
import { DEFAULT_ESTIMATE_FILTERS, type EstimateFilters } from '@/features/estimates/shared/estimateFilters';
import { useEstimates } from '@/features/estimates/shared/estimateQueries';
import { estimateStates } from '@/features/states/estimateStates';
import { forState } from '@/core/forState';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import { EstimateCard } from './EstimateCard';
import { EstimateFilterModal } from './EstimateFilterModal';

/** The estimates of the selected business, with the drafts that this device keeps. */
const EstimatesScreen = observer(function EstimatesScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<EstimateRoutes>>();
  return (
    <DocumentListPage
      title={t('ESTIMATES')}
      defaults={DEFAULT_ESTIMATE_FILTERS}
      FilterModal={EstimateFilterModal}
      searchField="estimateNumber"
      add={
        businessStore.hasAuthority('CREATE_ESTIMATE') && {
          title: t('ADD_ESTIMATE'),
          open: () => navigation.push('AddEstimateScreen'),
        }
      }
      renderRows={(rows) => <EstimateRows {...rows} />}
    />
  );
});

const EstimateRows = observer(function EstimateRows({ onScroll, ...list }: ListedDocuments<EstimateFilters>) {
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
      chipText={(state) => forState(estimateStates, state)?.text ?? state}
      canHurry
      renderDocument={(estimate) => <EstimateCard estimateData={estimate} />}
      drafts={
        mayCreate
          ? {
              kind: 'estimate',
              icon: 'estimate',
              open: (estimate) => navigation.push('AddEstimateScreen', { estimate }),
            }
          : undefined
      }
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
