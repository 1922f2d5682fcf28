import { useState, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ToolButton } from '@/ui/lists/ListToolbar';
import { AccountSearchInput } from './AccountSearchInput';

interface ChartToolbarProps {
  /** The button of the year whose chart it is. */
  yearSelector: ReactNode;
  /** There is something to search. */
  hasChart: boolean;
  searchTerm: string;
  setSearchTerm: (term: string) => void;
  /** Looks for other things than codes and names. */
  SearchField?: typeof AccountSearchInput;
}

/** Above a chart or a report of accounts: its year, and the search, which waits behind a button where the year needs the room. */
export const ChartToolbar = observer(function ChartToolbar({
  yearSelector,
  hasChart,
  searchTerm,
  setSearchTerm,
  SearchField = AccountSearchInput,
}: ChartToolbarProps) {
  const { t } = useTranslation();
  const [isSearchOpen, setIsSearchOpen] = useState(false);
  const { financialYears } = businessStore;
  const hasYears = financialYears.length > 1;
  const isSearching = hasChart && (hasYears ? isSearchOpen : financialYears.length === 1);
  if (!yearSelector && !isSearching) return null;
  return (
    <View style={{ paddingHorizontal: 16, borderBottomWidth: 1, borderColor: preferencesStore.NEWCOLORS.border }}>
      {yearSelector ? (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 12 }}>
          {hasChart && hasYears ? (
            <ToolButton icon="search" label={t('search')} onPress={() => setIsSearchOpen(!isSearchOpen)} />
          ) : null}
          <View style={{ flex: 1 }}>{yearSelector}</View>
        </View>
      ) : null}
      {isSearching ? <SearchField searchTerm={searchTerm} setSearchTerm={setSearchTerm} /> : null}
      <View style={{ height: 12 }} />
    </View>
  );
});
