/*
 * Draws one row that is either a title with a search button or a search field, depending on
 * whether the search text is undefined. It keeps no state of its own: the parent holds the text
 * and gets each change through setSearch.
 */
import { View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { SearchInput } from '@/ui/fields/SearchInput';
import { AppText } from '@/ui/text/AppText';

interface ContactsHeaderProps {
  title: string;
  placeholder: string;
  /** What is searched; nothing while the search is closed. */
  search: string | undefined;
  /**
   * An empty string opens the search and undefined closes it, so the two must not be treated
   * alike. Closing also throws the typed text away.
   */
  setSearch: (search: string | undefined) => void;
  /**
   * Without it there is no back button, as in the picker dialog, which has its own way to close.
   */
  goBack?: () => void;
}

/** The title of a list of contacts, which gives way to the search in it. */
export function ContactsHeader({ title, placeholder, search, setSearch, goBack }: ContactsHeaderProps) {
  const { t } = useTranslation();
  return (
    <View style={{ height: 64, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 }}>
      {goBack ? (
        <IconButton icon={isRtl() ? 'arrow-forward' : 'arrow-back'} label={t('BACK')} onPress={goBack} />
      ) : null}
      {search === undefined ? (
        <>
          <AppText accessibilityRole="header" style={{ flex: 1, fontSize: 16, fontWeight: '900' }}>
            {title}
          </AppText>
          <IconButton icon="search" label={t('SEARCH')} onPress={() => setSearch('')} />
        </>
      ) : (
        <SearchInput
          isFocusedByParent
          placeholder={placeholder}
          value={search}
          onChangeText={setSearch}
          handleClose={() => setSearch(undefined)}
          containerStyle={{ flex: 1 }}
        />
      )}
    </View>
  );
}
