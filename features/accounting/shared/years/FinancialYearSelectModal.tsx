import { businessStore } from '@/core/stores/business';
import type { FinancialYear } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { SortSheet } from '@/ui/lists/SortSheet';
import { financialYearTitle } from '@/features/accounting/shared/financialYears';

interface FinancialYearSelectModalProps {
  selectedFY: FinancialYear | undefined;
  handleSelect: (year: FinancialYear) => void;
  onModalClose: () => void;
}

/** Chooses one of the business's financial years for a screen. The year in which the business works stays as it is. */
export const FinancialYearSelectModal = whileOpen(function FinancialYearSelectModal({
  selectedFY,
  handleSelect,
  onModalClose,
}: FinancialYearSelectModalProps) {
  const { t } = useTranslation();
  const years = new Map(businessStore.financialYears.map((year) => [year._id, year]));
  return (
    <SortSheet
      title={t('SELECT_FINANCIAL_YEAR')}
      isChoiceLight
      setIsModalVisible={onModalClose}
      orders={[...years.keys()]}
      labelOf={(id) => financialYearTitle(years.get(id))}
      selectedSort={selectedFY?._id}
      setSelectedSort={(id) => handleSelect(years.get(id)!)}
    />
  );
});
