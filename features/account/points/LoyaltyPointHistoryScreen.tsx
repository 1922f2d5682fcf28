import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CoinPicture } from '@/features/account/shared/CoinPicture';
import { formatPoints } from '@/features/account/shared/formatPoints';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List } from '@/ui/lists/List';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { AppText } from '@/ui/text/AppText';
import { LoadingItem, LoyaltyPointRow } from './LoyaltyPointRow';
import { useLoyaltyHistory } from './useLoyaltyHistory';

/** How many loyalty points the user has, and how they came and went. */
export default observer(function LoyaltyPointHistoryScreen() {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  const { listProps } = useLoyaltyHistory();
  return (
    <ScreenContainer navigation={useNavigation<AppNavigation>()} title={t('PELORA_POINT_HISTORY')} hasFlatlist>
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          gap: 8,
          padding: 16,
          borderBottomWidth: 1,
          borderColor: NEWCOLORS.border,
        }}
      >
        <AppText style={{ flex: 1, fontSize: 14 }}>{t('PELORA_POINT')}</AppText>
        <AppText style={{ fontSize: 18, fontWeight: '900' }}>{formatPoints(userAccountStore.loyaltyPoint)}</AppText>
        <CoinPicture />
      </View>
      <List
        {...listProps}
        renderItem={({ item }) => <LoyaltyPointRow item={item} />}
        skeleton={<LoadingItem />}
        contentContainerStyle={{ flexGrow: 1, padding: 16, gap: 12 }}
        emptyState={<EmptyPage title={t('NO_PELORA_POINT_HISTORY')} />}
      />
    </ScreenContainer>
  );
});
