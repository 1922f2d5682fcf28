/*
 * Lets the user choose the year, period, exclusions, level and columns of a trial balance, and
 * passes the result to TrialBalancePage. Year, period and exclusions shape the request, whereas
 * level and columns only change how the fetched general types are shown. ReportBody keeps the page
 * away until figures are there, and both chips with fields report how many of their settings are
 * in force.
 */
import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import { endOfReport } from '@/features/reports/documents/labels';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { createFilterString } from '@/ui/lists/filters';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ReportBody } from './ReportBody';
import { ReportChips, SheetChip, type ReportPeriod } from './ReportChips';
import { TrialBalanceLevelModal } from './reportSheets';
import { useTrialBalance } from './trialBalance';
import type { TrialBalanceFilters } from './TrialBalanceHtml';
import { TrialBalancePage } from './TrialBalancePage';
import { updateNameProperty, type ReportLevel } from './trialBalanceRows';

/**
 * Serves as the starting state and, with NOTHING_LEFT_OUT, as the defaults that createFilterString
 * is given. A field added to the state belongs here too.
 */
const WHOLE_YEAR: ReportPeriod = { createDateFrom: null, createDateTo: null };
const NOTHING_LEFT_OUT: TrialBalanceFilters = {
  excludeOpenningBalance: false,
  excludeClosingTemporaryBalance: false,
  excludeClosingBalance: false,
};

/**
 * Pairs each filter with the text of its switch. The names must match the keys of
 * TrialBalanceFilters letter for letter, as they both read and set the state.
 */
const exclusions = [
  ['excludeOpenningBalance', 'EXCLUDE_OPENING_BALANCE'],
  ['excludeClosingTemporaryBalance', 'EXCLUDE_CLOSING_TEMPORARY_BALANCE'],
  ['excludeClosingBalance', 'EXCLUDE_CLOSING_BALANCE'],
] as const;

/** What has moved and what is left on the accounts of a year, at a level of the chart. */
export default observer(function TrialBalanceScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const year = useScreenYear();
  // Not part of the request: the general types hold the levels beneath them, and the page picks
  // its rows from these, so another level needs no fetch.
  const [level, setLevel] = useState<ReportLevel>('GENERAL_TYPE_LEVEL');
  const [isTwoCols, setIsTwoCols] = useState(false);
  const [period, setPeriod] = useState(WHOLE_YEAR);
  const [filters, setFilters] = useState(NOTHING_LEFT_OUT);

  // Period and exclusions are kept as two states, each with its own chip and count, and are joined
  // just for the request.
  const query = createFilterString({ ...period, ...filters }, { ...WHOLE_YEAR, ...NOTHING_LEFT_OUT });
  // Replacing a string changes its first match alone, so &a=1&b=2 becomes ?a=1&b=2, and an empty
  // query stays empty. What remains after taking out the general types is the state of the
  // request, which ReportBody reads.
  const { generalTypes = [], ...report } = useTrialBalance(
    businessStore.selectedBusinessId,
    year.selectedFY?._id ?? '',
    query.replace('&', '?'),
  );
  // updateNameProperty is applied before the page gets the general types, so the cards, the
  // document and the sheet show the same names. Each switch copies the other exclusions when it
  // sets its own.
  return (
    <ScreenContainer hasFlatlist navigation={navigation} title={t('TRIAL_BALANCE')}>
      {year.yearSelector ? <View style={{ padding: 16, paddingBottom: 0 }}>{year.yearSelector}</View> : null}
      <ReportChips
        isTwoCols={isTwoCols}
        setIsTwoCols={setIsTwoCols}
        period={period}
        setPeriod={setPeriod}
        filters={{
          count: Object.values(filters).filter(Boolean).length,
          fields: exclusions.map(([name, title]) => (
            <SwitchRow
              key={name}
              title={t(title)}
              value={filters[name]}
              onValueChange={(isLeftOut) => setFilters({ ...filters, [name]: isLeftOut })}
              containerStyle={{ marginTop: 4 }}
            />
          )),
        }}
      >
        <SheetChip
          label={t('REPORT_LEVEL')}
          text={t(level)}
          renderSheet={(sheet) => (
            <TrialBalanceLevelModal {...sheet} selectedLevel={level} setSelectedLevel={setLevel} />
          )}
        />
      </ReportChips>
      <ReportBody year={year} report={report} isEmpty={generalTypes.length === 0}>
        <TrialBalancePage
          generalTypes={updateNameProperty(generalTypes)}
          level={level}
          isTwoCols={isTwoCols}
          from={period.createDateFrom}
          to={endOfReport(period.createDateTo, year.selectedFY)}
          filters={filters}
        />
      </ReportBody>
    </ScreenContainer>
  );
});
