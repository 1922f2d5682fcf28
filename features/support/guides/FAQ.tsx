import { useState } from 'react';
import { View } from 'react-native';
import { settings } from '@/core/settings';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { EntryRow } from '@/ui/buttons/EntryRow';
import { SearchInput } from '@/ui/fields/SearchInput';
import { ChipRow } from '@/ui/lists/ChipRow';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { WebViewModal } from '@/ui/pages/frames/WebViewModal';
import { matchesSearch } from '@/ui/text/matchesSearch';
import { VideoPlayer } from '@/ui/video/VideoPlayer';
import { CATEGORIES, FAQ_VIDEOS, GUIDES, type Guide } from './guides';

type Row = Guide | { type: 'video'; videoUrl: string };

/** The guides of a category behind its video, or those that a search finds in all of them. */
export function FAQ() {
  const { t } = useTranslation();
  const [category, setCategory] = useState<TextKey>('ALL');
  const [term, setTerm] = useState('');
  const [openUrl, setOpenUrl] = useState('');
  const close = () => setOpenUrl('');
  if (openUrl) return <WebViewModal onModalClose={close} url={openUrl} title="FAQ" />;

  const isSearching = term.trim() !== '';
  const rows: Row[] = GUIDES.filter((guide) =>
    isSearching ? matchesSearch(t(guide.title), term) : category === 'ALL' || guide.category === category,
  );
  const video = isSearching ? undefined : FAQ_VIDEOS[category];
  if (video) rows.unshift({ type: 'video', videoUrl: `${settings.staticFilesUrl}${video}` });
  return (
    <View style={{ flex: 1 }}>
      <View style={{ padding: 16, paddingBottom: 8 }}>
        <SearchInput
          automatedSearch
          placeholder={t('search')}
          value={term}
          onChangeText={setTerm}
          handleClose={() => {
            setTerm('');
            setCategory('ALL');
          }}
        />
      </View>
      {isSearching ? null : (
        <ChipRow
          chips={CATEGORIES.map((id) => ({ id, label: t(id) }))}
          selected={category}
          onSelect={setCategory}
          label={t('FAQ')}
        />
      )}
      <List
        data={rows}
        keyExtractor={(row) => ('type' in row ? row.type : row.url)}
        renderItem={({ item }) =>
          'type' in item ? (
            <VideoPlayer videoUrl={item.videoUrl} aspectRatio={16 / 9} />
          ) : (
            <EntryRow title={t(item.title)} onPress={() => setOpenUrl(item.url)} />
          )
        }
        emptyState={<EmptyList title={t('nothingFound')} />}
        contentContainerStyle={{ gap: 12, padding: 16, paddingTop: 8 }}
      />
    </View>
  );
}
