/*
 * Shows the coin balance above a scrolling list of the movements behind it. Both are sample values
 * from separate modules: the balance is a constant and isn't summed up from the list, so a change
 * to one doesn't alter the other. The screen keeps no state and sorts nothing, so the rows appear
 * in the order of the array, the newest first.
 */
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { preferencesStore } from '@/app/stores/preferences';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { CoinPicture } from '@/features/account/shared/CoinPicture';
import { formatPoints } from '@/features/account/shared/formatPoints';
import { AppText } from '@/ui/AppText';
import { EmptyList } from '@/ui/EmptyList';
import { List } from '@/ui/List';
import { noItemsPicture } from '@/ui/noItemsPicture';
import type { AppNavigation } from '@/ui/pageNavigation';
import { ScreenContainer } from '@/ui/ScreenContainer';
import { CoinHistoryRow } from '../components/loans/CoinHistoryRow';
import { spread } from '../components/loans/LoanPanel';
import { SAMPLE_COIN_HISTORY } from '../helpers/sampleCoinHistory';
import { SAMPLE_COIN_BALANCE } from '../helpers/sampleLoans';

/** How the user's coins came and went. */
export default observer(function CoinHistoryScreen() {
  const { t } = useTranslation();
  // Read while rendering, so that the observer draws the border again when the colours change.
  const { NEWCOLORS } = preferencesStore;
  // The balance stands outside the list and stays in place while the rows scroll. The ids are
  // built from the day numbers, which are all different, so they can serve as keys. The content
  // grows to the height of the list, as the empty state could not be centred in it otherwise.
  return (
    <ScreenContainer navigation={useNavigation<AppNavigation>()} title={t('COIN_HISTORY')} hasFlatlist>
      <View style={[spread, { padding: 16, borderBottomWidth: 1, borderColor: NEWCOLORS.border }]}>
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
