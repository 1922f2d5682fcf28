import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ClientSort } from '@/features/customers/shared/clientQueries';
import { SortSheet } from '@/ui/lists/SortSheet';

interface SheetProps {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
}

interface ClientSortModalProps extends SheetProps {
  selectedSort: ClientSort | undefined;
  setSelectedSort: (sort: ClientSort) => void;
}

/** Orders people by the date on which they were added. */
export function ClientSortModal(props: ClientSortModalProps) {
  return <SortSheet orders={['NEWEST', 'OLDEST']} {...props} />;
}

interface ClientTypeFilterModalProps extends SheetProps {
  /** "INDIVIDUAL", "BUSINESS", or empty for both. */
  selectedType: string;
  handleTypeSelect: (type: string) => void;
}

/** Shows persons, companies or both. */
export const ClientTypeFilterModal = observer(function ClientTypeFilterModal({
  selectedType,
  handleTypeSelect,
  ...sheet
}: ClientTypeFilterModalProps) {
  const { t } = useTranslation();
  return (
    <SortSheet
      {...sheet}
      title={t('CUSTOMER_TYPE')}
      orders={['', 'INDIVIDUAL', 'BUSINESS']}
      labelOf={(type) => t(type || 'INDIVIDUAL_N_BUSINESS')}
      selectedSort={selectedType}
      setSelectedSort={handleTypeSelect}
    />
  );
});
