import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { getTransferOtp } from '@/api/bankTransfers';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import type { BankId } from '@/core/request/neoBankApi';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BankCodeField } from '@/features/banking/shared/secrets/BankCodeField';
import { useBankOrder } from '@/features/banking/shared/orders/useBankOrder';
import { useSecretScreen } from '@/features/banking/shared/secrets/useSecretScreen';
import { codeRequest, type TransferToConfirm } from '@/features/transfers/shared/transferBodies';
import { rialText } from '@/ui/amounts/RialAmountText';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

interface CodedTransferPageProps<P> {
  navigation: AppNavigation;
  title: string;
  noBack?: boolean;
  /** What the code is asked for. */
  transfer: TransferToConfirm & Required<Pick<TransferToConfirm, 'destination'>>;
  /** Whom the destination belongs to. */
  ownerName: string;
  send: (bankId: BankId, transferOTP: string) => Promise<ApiEnvelope<P> | undefined>;
  onSuccess: (reply: ApiEnvelope<P>) => void;
  /** Stands above the code. */
  children: ReactNode;
}

const bankId = () => businessStore.selectedBankDetailsObj.bankId;

/** The page of a transfer out of a deposit, which a six-digit code sends off. */
export function CodedTransferPage<P>({
  transfer,
  ownerName,
  send,
  onSuccess,
  children,
  ...header
}: CodedTransferPageProps<P>) {
  useSecretScreen();
  const { t } = useTranslation();
  const [transferOTP, setTransferOTP] = useState('');
  const { source, amount, destination } = transfer;
  const { isBusy, order } = useBankOrder({
    subject: {
      title: header.title,
      rows: [
        { label: t('TRANSFER_AMOUNT'), value: rialText(amount) },
        { label: t(`DESTINATION_${destination.type}`), value: destination.number, isNumber: true },
        { label: t(`DESTINATION_${destination.type}_OWNER`), value: ownerName },
      ],
    },
    source,
    forget: () => setTransferOTP(''),
  });

  return (
    <ScreenContainer
      {...header}
      style={{ gap: 16 }}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton
            title={t('OK')}
            deactive={transferOTP.length !== 6}
            isLoading={isBusy}
            onPress={() => order(() => send(bankId(), transferOTP), onSuccess)}
          />
        </View>
      }
    >
      {children}
      <BankCodeField
        value={transferOTP}
        onChangeText={setTransferOTP}
        request={() => getTransferOtp(bankId(), codeRequest(transfer))}
        isHeld={isBusy}
      />
    </ScreenContainer>
  );
}
