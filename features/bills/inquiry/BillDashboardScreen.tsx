import { useEffect } from 'react';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { BillKind } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BillRoutes } from '@/features/bills/billRoutes';
import { BillCard } from '@/features/bills/shared/BillCard';
import { allBillKinds, billKind } from '@/features/bills/shared/billKinds';
import { useSavedBills } from '@/features/bills/shared/useSavedBills';
import { bankSession } from '@/session/bankSession';
import { Panel } from '@/ui/cards/Panel';
import { List } from '@/ui/lists/List';
import { useRefresh } from '@/ui/lists/useRefresh';
import { TILE_GAP, useTileColumns } from '@/ui/lists/useTileColumns';
import { Picture } from '@/ui/look/Picture';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { Heading } from '@/ui/text/Heading';
import { FittedText } from '@/ui/text/FittedText';

/** Where paying bills begins: the kinds that can be asked for, and the bills that the business keeps. */
export default observer(function BillDashboardScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<BillRoutes>>();
  const { bills, isLoading, hasFailed, failure, load } = useSavedBills();
  const refresh = useRefresh(load);
  useFocusEffect(allowAndroidShare);
  // Goes on with the bills that weren't paid before the last bank session ended.
  useEffect(() => {
    const { billsToPay } = bankSession.state;
    if (billsToPay.length) navigation.navigate('BillsToPayScreen', { bills: billsToPay, mayBePaid: true });
  }, [navigation]);
  return (
    <ScreenContainer navigation={navigation} title={t('BILL_PAYMENT')} hasFlatlist>
      <List
        data={bills}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => (
          <BillCard
            kind={item.billType}
            name={item.billName}
            billId={item.billId}
            onPress={() => navigation.navigate('BillDetailsScreen', { billInfo: item })}
          />
        )}
        isLoading={isLoading}
        hasFailed={hasFailed}
        failure={failure}
        onRetry={() => void load()}
        emptyState={<View />}
        {...refresh}
        ListHeaderComponent={
          <View style={{ gap: 24 }}>
            <BillKinds onChoose={(type) => navigation.navigate('BillFormScreen', { type })} />
            <Heading size={14}>{t('MY_BILLS')}</Heading>
          </View>
        }
        contentContainerStyle={{ flexGrow: 1, gap: 12, padding: 16 }}
      />
    </ScreenContainer>
  );
});

/** What the page and the box keep free at both sides. */
const INSET = 64;

const BillKinds = observer(function BillKinds({ onChoose }: { onChoose: (kind: BillKind) => void }) {
  const { t } = useTranslation();
  const { tileWidth } = useTileColumns(INSET);
  return (
    <Panel style={{ gap: 16, padding: 15 }}>
      <Heading size={14}>{t('INQUIRE_N_PAY_BILL')}</Heading>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: TILE_GAP }}>
        {allBillKinds.map((kind) => (
          <Pressable
            key={kind}
            accessibilityRole="button"
            onPress={() => onChoose(kind)}
            style={({ pressed }) => ({ width: tileWidth, alignItems: 'center', gap: 8, opacity: pressed ? 0.3 : 1 })}
          >
            <Picture source={billKind(kind).picture} aria-hidden style={{ width: 50, height: 50 }} />
            <FittedText style={{ fontSize: 12 }}>{t(kind)}</FittedText>
          </Pressable>
        ))}
      </View>
    </Panel>
  );
});
