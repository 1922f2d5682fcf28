import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { MyDepositCard } from '@/features/banking/shared/deposits/MyDepositCard';
import { transferKinds, write } from '@/features/transfers/shared/transferKinds';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { Heading } from '@/ui/text/Heading';

/** Begins a transfer with the deposit that pays it. The form then says whether that deposit can. */
export default observer(function BankingTransferSourceScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<TransferRoutes>>();
  const { params } = useRoute<RouteProp<TransferRoutes, 'BankingTransferSourceScreen'>>();
  const deposits = params?.selectedAccountDeposits ?? [];
  const [chosen, setChosen] = useState(deposits.length === 1 ? deposits[0] : undefined);
  const handleNext = () => {
    const { draft, form } = transferKinds[params?.transactionType === 'INTERNAL' ? 'internal' : 'external'];
    write(draft, { sourceDeposit: chosen });
    navigation.navigate(form);
  };
  return (
    <ScreenContainer
      navigation={navigation}
      title={t('SELECT_SOURCE_DEPOSIT')}
      style={{ gap: 16 }}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton title={t('next')} deactive={!chosen?.depositNumber} onPress={handleNext} />
        </View>
      }
    >
      <Heading size={14}>{t('TRANSFER_FROM')}</Heading>
      <View accessibilityRole="radiogroup" style={{ gap: 12 }}>
        {deposits.map((deposit) => (
          <MyDepositCard
            key={deposit.depositNumber}
            deposit={deposit}
            balanceTitle={t('ACCOUNT_BALANCE')}
            isChosen={deposit.depositNumber === chosen?.depositNumber}
            onPress={() => setChosen(deposit)}
          />
        ))}
      </View>
    </ScreenContainer>
  );
});
