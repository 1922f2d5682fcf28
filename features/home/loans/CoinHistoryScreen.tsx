/*
 * Shows the user's coin balance above a scrolling list of the entries that changed it. Both come
 * from sample constants, so opening the screen sends no request of its own, and the balance isn't
 * worked out from the entries: changing one leaves the other as it is. The list hands each entry
 * to CoinHistoryRow, or shows a picture with a text when there are none.
 */
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CoinPicture } from '@/features/account/shared/CoinPicture';
import { formatPoints } from '@/features/account/shared/formatPoints';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { AppText } from '@/ui/text/AppText';
import { CoinHistoryRow } from './CoinHistoryRow';
import { spreadRow } from './LoanPanel';
import { SAMPLE_COIN_HISTORY } from './sampleCoinHistory';
import { SAMPLE_COIN_BALANCE } from './sampleLoans';

/** How the user's coins came and went. */
export default observer(function CoinHistoryScreen() {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  // The balance stands outside the list and so stays in view while the entries scroll. Within the
  // list, flexGrow lets the content fill the free height, without which the empty state would have
  // no room to be centred in. The entries' ids serve as keys and must differ from one another.
  return (
    <ScreenContainer navigation={useNavigation<AppNavigation>()} title={t('COIN_HISTORY')} hasFlatlist>
      <View style={[spreadRow, { padding: 16, borderBottomWidth: 1, borderColor: NEWCOLORS.border }]}>
        <AppText style={{ fontSize: 14 }}>{t('MY_COINS')}</AppText>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
          <AppText style={{ fontSize: 18, fontWeight: '900' }}>{formatPoints(SAMPLE_COIN_BALANCE)}</AppText>
          <CoinPicture size={20} />
        </View>
      </View>
      <List
        data={SAMPLE_COIN_HISTORY}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => <CoinHistoryRow item={item} />}
        showsVerticalScrollIndicator={false}
        // Nothing in it takes the focus, and the arrow keys must scroll it.
        tabIndex={0}
        contentContainerStyle={{ flexGrow: 1, gap: 12, padding: 16 }}
        emptyState={
          <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
            <EmptyList imageSource={noItemsPicture()} title={t('NO_COIN_HISTORY')} />
          </View>
        }
      />
    </ScreenContainer>
  );
});
