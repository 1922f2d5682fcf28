/*
 * Offers the choices of the book reports as sheets: level, number of columns, register and order.
 * Each sheet keeps no state but turns the caller's value into one of a list of text keys, and
 * turns the picked key back into a value for the caller's setter. The first three share one
 * wrapper that marks the current choice, while the sheet for sorting uses the list directly and
 * marks none.
 */
import { observer } from 'mobx-react-lite';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { SortSheet, type SortSheetProps } from '@/ui/lists/SortSheet';
import { TAFSIL_TYPES, type TafsilFilters, type TafsilType } from './detailAccounts';
import { reportLevels, type ReportLevel } from './trialBalanceRows';

/** What each sheet of a report takes beside its choice. */
export type ReportSheetProps = Pick<SortSheetProps<string>, 'isModalVisible' | 'setIsModalVisible' | 'onModalClose'>;

/** Shows what is chosen, and stays open until something else is. */
const ChoiceSheet = observer(function ChoiceSheet<Choice extends string>({
  titleKey,
  ...sheet
}: SortSheetProps<Choice> & { titleKey: TextKey }) {
  // The fixed settings come after the spread, so a caller's props can't override them.
  return <SortSheet {...sheet} isChoiceLight ignoresChosen title={t(titleKey)} />;
});

/** At which level of the chart a trial balance stands. */
export function TrialBalanceLevelModal({
  selectedLevel,
  setSelectedLevel,
  ...sheet
}: ReportSheetProps & { selectedLevel: ReportLevel; setSelectedLevel: (level: ReportLevel) => void }) {
  return (
    <ChoiceSheet
      {...sheet}
      titleKey="REPORT_LEVEL"
      orders={reportLevels}
      selectedSort={selectedLevel}
      setSelectedSort={setSelectedLevel}
    />
  );
}

/** Whether a report shows what has moved beside what is left. */
export function ReportColumnsModal({
  isTwoCols,
  setIsTwoCols,
  ...sheet
}: ReportSheetProps & { isTwoCols: boolean; setIsTwoCols: (isTwoCols: boolean) => void }) {
  // The flag travels as a key and back: false selects FOUR_COL, and picking TWO_COL hands true to
  // the setter.
  return (
    <ChoiceSheet
      {...sheet}
      titleKey="COLUMNS_NUMBER"
      orders={['TWO_COL', 'FOUR_COL']}
      selectedSort={isTwoCols ? 'TWO_COL' : 'FOUR_COL'}
      setSelectedSort={(columns) => setIsTwoCols(columns === 'TWO_COL')}
    />
  );
}

/** Which register's accounts are listed. */
export function SlugReportKindModal({
  selectedTafsilType,
  setSelectedTafsilType,
  ...sheet
}: ReportSheetProps & { selectedTafsilType: TafsilType; setSelectedTafsilType: (kind: TafsilType) => void }) {
  // Titles must stay unique, since the register is found again by its title. The lookup can't come
  // back empty while the options are taken from the same list.
  return (
    <ChoiceSheet
      {...sheet}
      titleKey="REPORT_LEVEL"
      orders={TAFSIL_TYPES.map(({ title }) => title)}
      selectedSort={selectedTafsilType.title}
      setSelectedSort={(title) => setSelectedTafsilType(TAFSIL_TYPES.find((kind) => kind.title === title)!)}
    />
  );
}

/**
 * Each entry sets both the field and the direction, so that nothing of the former order remains
 * when it is merged into the filters.
 */
const orders = {
  NEWEST: { sortBy: 'createDate', order: 'desc' },
  OLDEST: { sortBy: 'createDate', order: 'asc' },
  ACCOUNT_CODE_DESC: { sortBy: '_id', order: 'desc' },
  ACCOUNT_CODE_ASC: { sortBy: '_id', order: 'asc' },
} as const;

/** In which order accounts are listed. */
export const SlugReportSortModal = observer(function SlugReportSortModal({
  filters,
  handleFilter,
  ...sheet
}: ReportSheetProps & { filters: TafsilFilters; handleFilter: (filters: TafsilFilters) => void }) {
  // Spreading the filters first keeps the period: ACCOUNT_CODE_ASC changes only sortBy to "_id"
  // and order to "asc".
  return (
    <SortSheet
      {...sheet}
      title={t('SORT')}
      orders={Object.keys(orders) as (keyof typeof orders)[]}
      selectedSort={undefined}
      setSelectedSort={(order) => handleFilter({ ...filters, ...orders[order] })}
    />
  );
});
