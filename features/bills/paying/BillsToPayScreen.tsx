import { useEffect } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import type { BillRoutes } from '@/features/bills/billRoutes';
import { sumOfTexts } from '@/features/bills/shared/basket';
import { BillCard } from '@/features/bills/shared/BillCard';
import { useDraftsUntilLeft } from '@/features/banking/shared/orders/drafts';
import { bankSession, type BillToPay } from '@/session/bankSession';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { List } from '@/ui/lists/List';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { useBusy } from '@/ui/waiting/useBusy';
import { markPaid } from './payBasket';
import { PayingStep } from './PayingStep';

const noBills: BillToPay[] = [];
const basketDraft = ['billsToPay'] as const;

/** Bills to be paid together. They are in the parameters, and kept only if the bank session ends. */
export default observer(function BillsToPayScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<BillRoutes>>();
  const { bills = noBills, mayBePaid } = useRoute<RouteProp<BillRoutes, 'BillsToPayScreen'>>().params ?? {};
  useDraftsUntilLeft(basketDraft);
  useEffect(() => bankSession.set('billsToPay', bills), [bills]);
  const due = bills.filter(({ wasPaid }) => !wasPaid);
  const totalAmount = sumOfTexts(due.map(({ Amount }) => Amount));
  const { isBusy, run } = useBusy({ isLeavable: true });
  const look = useLatestCallback(() =>
    run(async (isHere) => {
      const marked = await markPaid(bills, due);
      if (isHere()) navigation.setParams({ bills: marked, mayBePaid: false });
    }),
  );
  useEffect(() => {
    if (mayBePaid) void look();
  }, [mayBePaid, look]);
  return (
    <PayingStep
      hasFlatlist
      onClose={() => navigation.goBack()}
      total={totalAmount}
      step={1}
      steps={2}
      isNextOff={totalAmount <= 0}
      isBusy={isBusy}
      onNext={() => navigation.navigate('BillDepositSelectScreen', { bills: due, totalAmount })}
    >
      <List
        data={bills}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item: { type, billName, BillID, billId, Amount, wasPaid } }) => (
          <BillCard kind={type} name={billName} billId={BillID || billId} amount={Amount} isPaid={wasPaid} />
        )}
        ListFooterComponent={
          <View style={{ gap: 8, marginTop: 12 }}>
            <Heading size={14}>{t('GROUP_BILLS_PAYMENT')}</Heading>
            <AppText>{t('GROUP_BILLS_PAYMENT_DESCRIPTION')}</AppText>
            <IconTitleButton
              icon="plus-square"
              title={t('ADD')}
              onPress={() => navigation.navigate('BillListScreen', { bills })}
            />
          </View>
        }
        contentContainerStyle={{ gap: 12, padding: 16 }}
      />
    </PayingStep>
  );
});
