import { useState, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DateRangeFields } from '@/ui/dates/DateRangeFields';
import { ToolButton } from '@/ui/lists/ListToolbar';
import { ReportColumnsModal, type ReportSheetProps } from './reportSheets';

/** From when till when a report reaches: nothing stands for the whole year. */
export interface ReportPeriod {
  createDateFrom: number | null;
  createDateTo: number | null;
}

interface SheetChipProps {
  /** What is chosen, for a screen reader. */
  label: string;
  /** The choice at hand. */
  text: string;
  renderSheet: (sheet: ReportSheetProps) => ReactNode;
}

/** Shows a choice, and opens its sheet. */
export function SheetChip({ label, text, renderSheet }: SheetChipProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <ToolButton endIcon="chevron-down" label={label} text={text} onPress={() => setIsOpen(true)} />
      {renderSheet({ isModalVisible: isOpen, setIsModalVisible: setIsOpen })}
    </>
  );
}

interface ReportChipsProps<Period extends ReportPeriod> {
  isTwoCols: boolean;
  setIsTwoCols: (isTwoCols: boolean) => void;
  period: Period;
  setPeriod: (period: Period) => void;
  /** Further chips, before that of the period. */
  children?: ReactNode;
  /** Further filters, folded behind a chip that shows how many are in force. */
  filters?: { count: number; fields: ReactNode };
}

/** What a report on accounts shows, in a row that scrolls sideways, and below it the fields that a chip has opened. */
export function ReportChips<Period extends ReportPeriod>({
  isTwoCols,
  setIsTwoCols,
  period,
  setPeriod,
  children,
  filters,
}: ReportChipsProps<Period>) {
  const { t } = useTranslation();
  const [open, setOpen] = useState<'period' | 'filters'>();
  const toggle = (fields: 'period' | 'filters') => ({
    isExpanded: open === fields,
    onPress: () => setOpen(open === fields ? undefined : fields),
  });
  return (
    <View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={{ flexGrow: 0 }}
        contentContainerStyle={{ gap: 8, paddingHorizontal: 16, paddingVertical: 8 }}
      >
        <SheetChip
          label={t('COLUMNS_NUMBER')}
          text={t(isTwoCols ? 'TWO_COL' : 'FOUR_COL')}
          renderSheet={(sheet) => <ReportColumnsModal {...sheet} isTwoCols={isTwoCols} setIsTwoCols={setIsTwoCols} />}
        />
        {children}
        <ToolButton
          label={t('DATE')}
          text={t('DATE')}
          count={[period.createDateFrom, period.createDateTo].filter(Boolean).length}
          {...toggle('period')}
        />
        {filters ? (
          <ToolButton label={t('filter')} text={t('filter')} count={filters.count} {...toggle('filters')} />
        ) : null}
      </ScrollView>
      <View style={{ paddingHorizontal: 16, paddingBottom: open ? 8 : 0 }}>
        {open === 'period' ? (
          <DateRangeFields
            from={period.createDateFrom}
            till={period.createDateTo}
            setFrom={(createDateFrom) => setPeriod({ ...period, createDateFrom })}
            setTill={(createDateTo) => setPeriod({ ...period, createDateTo })}
          />
        ) : null}
        {open === 'filters' ? filters?.fields : null}
      </View>
    </View>
  );
}
