import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ActiveFilters } from '@/ui/lists/ActiveFilters';
import { ToolButton } from '@/ui/lists/ListToolbar';

interface JournalFilterBarProps {
  /** What each filter in force asks for, already translated. As long as there are any, they take the search's place. */
  filterTexts: readonly string[];
  onSearch: () => void;
  onClear: () => void;
  /** What `useScreenYear` gives. */
  yearSelector: ReactNode;
}

/** Stands above a list of the books: its search, or what was searched for, and its year. */
export function JournalFilterBar({ filterTexts, onSearch, onClear, yearSelector }: JournalFilterBarProps) {
  const { t } = useTranslation();
  const isFiltered = filterTexts.length > 0;
  return (
    <View style={{ gap: 8, paddingVertical: 8 }}>
      {isFiltered && !yearSelector ? null : (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 }}>
          {isFiltered ? null : <ToolButton icon="search" label={t('SEARCH')} onPress={onSearch} />}
          <View style={{ flex: 1 }}>{yearSelector}</View>
        </View>
      )}
      <ActiveFilters texts={filterTexts} onClear={onClear} />
    </View>
  );
}
