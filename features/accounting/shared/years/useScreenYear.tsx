import { useState } from 'react';
import { useQuery, useQueryClient, type QueryClient } from '@tanstack/react-query';
import { View } from 'react-native';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import type { FinancialYear } from '@/core/stores/types';
import { t } from '@/core/translations/LanguageProvider';
import { RetryRow } from '@/ui/lists/RetryRow';
import { closedYearText, closingQuery } from './closingQueries';
import { FinancialYearSelectModal } from './FinancialYearSelectModal';
import { FinancialYearSelectorButton } from './FinancialYearSelectorButton';
import { loadFinancialYears, readCurrentYearId, usualFinancialYear } from '@/features/accounting/shared/yearRecords';
import { isOutsideYear } from './isOutsideYear';
import { YearNote } from './OutsideYearNote';

interface ScreenYearOptions {
  /** The year to start in, when it isn't the usual one. */
  startId?: string;
  /** The user has chosen another year in `yearSelector`. */
  onSelect?: (year: FinancialYear) => void;
  /** The screen writes into the books: below `yearSelector` it tells what a closed year doesn't take. */
  isForEntries?: boolean;
  /** The screen makes a new record: as long as the user has chosen no year, it follows the business into another one. */
  followsBusiness?: boolean;
}

/** What else a screen asks has mostly failed for the same reason. */
const retryFailed = (queryClient: QueryClient) =>
  queryClient.refetchQueries({ type: 'active', predicate: ({ state }) => state.status === 'error' });

/**
 * The financial year that a screen works in, for an observing screen. It may be another one than the business's, which
 * stays as it is.
 *
 *     const { selectedFY, yearSelector } = useScreenYear();
 *
 * `yearSelector` is the button that changes it, with its sheet; nothing as long as there is but one year.
 */
export function useScreenYear({
  startId,
  onSelect,
  isForEntries = false,
  followsBusiness = false,
}: ScreenYearOptions = {}) {
  const { financialYears, selectedBusinessId } = businessStore;
  const [yearId, setYearId] = useState(startId || usualFinancialYear()?._id);
  const [isChosen, setIsChosen] = useState(Boolean(startId));
  const [isChoosing, setIsChoosing] = useState(false);
  // The years come with the business's record. If they are missing there, they are loaded.
  const missing = useQuery({
    queryKey: ['financialYears', selectedBusinessId],
    enabled: Boolean(selectedBusinessId) && financialYears.length === 0,
    queryFn: async () => {
      await expectSuccess(loadFinancialYears(selectedBusinessId));
      return true;
    },
  });

  // A year that was deleted, or that belongs to another business, is replaced by the usual one.
  const ownYear = followsBusiness && !isChosen ? undefined : financialYears.find(({ _id }) => _id === yearId);
  const selectedFY = ownYear ?? usualFinancialYear();
  const closing = useQuery({
    ...closingQuery(selectedBusinessId, selectedFY?._id ?? ''),
    enabled: isForEntries && selectedFY !== undefined,
  });
  const closedText = isForEntries && closedYearText(closing.data);
  const hasClosingFailed = isForEntries && closing.isError && !closing.data;
  const queryClient = useQueryClient();
  const setSelectedFY = ({ _id }: FinancialYear) => {
    setYearId(_id);
    setIsChosen(true);
  };
  /**
   * The year into which a new record of the screen goes: without a choice, that in which the business works by now. A
   * record of the last day, which is sent when the year has turned, stays in the year that was shown.
   */
  const readFYId = async (date?: number) => {
    if (isChosen && selectedFY) return selectedFY._id;
    const currentId = await readCurrentYearId(selectedBusinessId);
    const current = businessStore.financialYears.find(({ _id }) => _id === currentId);
    const isOfShownYear =
      date && selectedFY && current && isOutsideYear(current, date) && !isOutsideYear(selectedFY, date);
    if (isOfShownYear) return selectedFY._id;
    setYearId(currentId);
    return currentId;
  };
  let yearSelector = null;
  if (missing.error && financialYears.length === 0) {
    yearSelector = <RetryRow text={t(missing.error.message)} onRetry={() => void missing.refetch()} />;
  } else if (financialYears.length > 1) {
    yearSelector = (
      <>
        <FinancialYearSelectorButton selectedFY={selectedFY} onPress={() => setIsChoosing(true)} />
        {isChoosing ? (
          <FinancialYearSelectModal
            selectedFY={selectedFY}
            handleSelect={(year) => {
              setSelectedFY(year);
              onSelect?.(year);
            }}
            onModalClose={() => setIsChoosing(false)}
          />
        ) : null}
      </>
    );
  }
  if (closedText || hasClosingFailed) {
    yearSelector = (
      <View>
        {yearSelector}
        {closedText ? (
          <YearNote>{t(closedText)}</YearNote>
        ) : (
          <RetryRow text={t('YEAR_CLOSING_NOT_LOADED')} onRetry={() => void retryFailed(queryClient)} />
        )}
      </View>
    );
  }
  return {
    selectedFY,
    setSelectedFY,
    readFYId,
    yearSelector,
    isLoadingYears: missing.isLoading || closing.isLoading,
    /** The year takes no entries. */
    isClosed: closedText === 'YEAR_TAKES_NOTHING',
    /** Nobody knows whether the year takes entries. `yearSelector` says so, and offers to ask again. */
    hasClosingFailed,
  };
}
