import { observer } from 'mobx-react-lite';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { businessStore } from '@/core/stores/business';
import type { FinancialYear } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SelectField } from '@/ui/choices/SelectField';
import { lineAfterName } from '@/ui/look/leftToRight';
import { financialYearEnd, financialYearTitle } from '@/features/accounting/shared/financialYears';

interface FinancialYearDropdownProps {
  financialYears: readonly FinancialYear[];
  /** `index` is the place among `financialYears`. */
  onSelect?: (title: string, index: number) => void;
  /** Nothing is chosen at first. */
  noDefault?: boolean;
  /** Called when another year than the business's own is chosen, if there is no `onSelect`. */
  fetchGroupBalanceSheet?: () => Promise<unknown>;
  selectorTitle?: string;
  selectorBG?: string;
  containerStyle?: StyleProp<ViewStyle>;
  menuStyle?: StyleProp<ViewStyle>;
  rowStyle?: StyleProp<TextStyle>;
}

function findDefaultFY(years: readonly FinancialYear[]) {
  const selected = years.findIndex(({ _id }) => _id === businessStore.selectedFYId);
  return selected < 0 ? years.findIndex((year) => year.default) : selected;
}

/** A form's field for one of several financial years. */
export const FinancialYearDropdown = observer(function FinancialYearDropdown({
  financialYears,
  onSelect,
  noDefault,
  fetchGroupBalanceSheet,
  ...look
}: FinancialYearDropdownProps) {
  const { t } = useTranslation();
  return (
    <SelectField
      {...look}
      items={financialYears.map(({ title = '' }) => title)}
      defaultValueByIndex={noDefault ? -1 : findDefaultFY(financialYears)}
      renderValue={({ index }) => {
        const year = financialYears[index];
        return lineAfterName(financialYearTitle(year), ` - ${financialYearEnd(year) || t('UNLIMITED_FY')}`);
      }}
      handleSelect={(title, index) => {
        if (onSelect) onSelect(title, index);
        else if (financialYears[index]._id !== businessStore.selectedFYId) void fetchGroupBalanceSheet?.();
      }}
    />
  );
});
