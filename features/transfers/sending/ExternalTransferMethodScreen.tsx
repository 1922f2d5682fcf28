import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TransferSummary } from '@/features/transfers/shared/TransferSummary';
import { transferMethods, type TransferMethod } from '@/features/transfers/shared/transferMethods';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { bankSession } from '@/session/bankSession';
import { rialText } from '@/ui/amounts/RialAmountText';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { Heading } from '@/ui/text/Heading';
import { MethodTile } from './MethodTile';

const methods = Object.keys(transferMethods) as TransferMethod[];

/** A last look at a transfer to another bank, and the choice of the way that it takes. */
export default observer(function ExternalTransferMethodScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<TransferRoutes>>();
  const [chosen, setChosen] = useState<TransferMethod>();
  const { sourceDeposit, amount, destinationIban, ownerName, transferDescription } =
    bankSession.state.externalTransferData;

  return (
    <ScreenContainer
      navigation={navigation}
      title={t('INTER_BANK_TRANSFER')}
      noBack
      style={{ gap: 24 }}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton
            title={t('CONFIRM_N_NEXT')}
            deactive={!chosen}
            onPress={() => chosen && navigation.navigate('ExternalTransferPinScreen', { method: chosen })}
          />
        </View>
      }
    >
      <TransferSummary
        onEdit={() => navigation.goBack()}
        rows={[
          { label: t('SOURCE_DEPOSIT_NUMBER'), value: sourceDeposit.depositNumber, isNumber: true },
          { label: t('TRANSFER_AMOUNT'), value: rialText(amount) },
          { label: t('DESTINATION_IBAN'), value: destinationIban, isNumber: true },
          { label: t('DESTINATION_IBAN_OWNER'), value: ownerName },
          { label: t('TRANSFER_DESCRIPTION'), value: transferDescription },
        ]}
      />
      <View accessibilityRole="radiogroup" accessibilityLabel={t('SELECT_TRANSFER_METHOD')} style={{ gap: 8 }}>
        <Heading size={14}>{t('SELECT_TRANSFER_METHOD')}</Heading>
        {methods.map((method) => (
          <MethodTile key={method} method={method} isChosen={method === chosen} onChoose={() => setChosen(method)} />
        ))}
      </View>
    </ScreenContainer>
  );
});
