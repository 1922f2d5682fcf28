import { useContext } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { DepositBean } from '@/api/bankDeposits';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { isPeloraDeposit, toDepositForm } from '@/features/banking/shared/numbers/bankNumbers';
import { useBankFeature } from '@/features/banking/shared/connection/useBankFeature';
import { BankContext } from '@/session/BankContext';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { passThrough } from '@/ui/look/passThrough';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { slideLook } from './slideLook';
import { BalancePill, CopyNumber, Shortcut, SlideFace } from './SlideParts';

interface DepositSlideContentProps {
  depositData: DepositBean;
  /** Not for those who may only look at the deposit. */
  hasTransfers?: boolean;
}

/** What a deposit holds, and the transfers that can be made from it. */
export const DepositSlideContent = observer(function DepositSlideContent({
  depositData,
  hasTransfers = true,
}: DepositSlideContentProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { depositNumber, depositTitle, ibanNumber, balance } = depositData;
  const look = slideLook(isPeloraDeposit(depositNumber));
  const openDetails = () =>
    navigation.navigate('BankingStack', { screen: 'DepositDetailsScreen', params: { depositData } });
  return (
    <View style={{ flex: 1, justifyContent: 'space-between' }}>
      <SlideFace label={`${t('DEPOSIT_DETAILS')} ${depositTitle}`} onPress={openDetails}>
        <View style={[{ flexDirection: 'row', alignItems: 'center', gap: 12 }, passThrough]}>
          <Badge size={53} radius={14} fill={look.tile} style={{ pointerEvents: 'none' }}>
            <AppIcon name="deposit" isWhite />
          </Badge>
          <View style={[{ flex: 1, alignItems: 'flex-start', gap: 6 }, passThrough]}>
            <CopyNumber value={depositNumber} ink={look.ink} fontSize={14} isBold />
            <AppText numberOfLines={1} style={{ fontSize: 12, color: look.ink, pointerEvents: 'none' }}>
              {depositTitle}
            </AppText>
          </View>
        </View>
        <View style={{ height: 1, backgroundColor: look.ink, opacity: 0.3, pointerEvents: 'none' }} />
        <View style={[{ alignItems: 'flex-end', gap: 8 }, passThrough]}>
          {ibanNumber ? <CopyNumber value={ibanNumber} ink={look.ink} /> : null}
          <BalancePill balance={balance} tile={look.tile} />
        </View>
      </SlideFace>
      {hasTransfers ? <TransferShortcuts deposit={depositData} /> : null}
    </View>
  );
});

/** Each button begins a transfer from this deposit, if it allows that. */
const TransferShortcuts = observer(function TransferShortcuts({ deposit }: { deposit: DepositBean }) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const ifCardToCard = useBankFeature('disable-bank-card-to-card');
  const { selectedAccountCards, setCardToCardData, setExternalTransferData, setInternalTransferData } =
    useContext(BankContext);
  const look = slideLook(isPeloraDeposit(deposit.depositNumber));
  const isOpen = deposit.depositStatus === 'OPEN';

  const beginCardToCard = () =>
    ifCardToCard(() => {
      const card = selectedAccountCards.find((one) => toDepositForm(one.depositNumber) === deposit.depositNumber);
      if (card?.cardStatus === 'OK') setCardToCardData((draft) => ({ ...draft, sourceCard: card }));
      navigation.navigate('BankingStack', { screen: 'CardToCardMainScreen' });
    });
  const beginExternalTransfer = () => {
    if (isOpen) setExternalTransferData((draft) => ({ ...draft, sourceDeposit: deposit }));
    navigation.navigate('BankingStack', { screen: 'ExternalTransferMainScreen' });
  };
  const beginInternalTransfer = () => {
    if (isOpen) setInternalTransferData((draft) => ({ ...draft, sourceDeposit: deposit }));
    navigation.navigate('BankingStack', { screen: 'InternalTransferMainScreen' });
  };
  return (
    <View style={{ flexDirection: 'row', gap: 8 }}>
      <Shortcut {...look} icon="card-to-card" title={t('CARD_TO_CARD')} onPress={beginCardToCard} />
      <Shortcut
        {...look}
        icon="bank-transfer-external"
        title={t('INTER_BANK_TRANSFER')}
        onPress={beginExternalTransfer}
      />
      <Shortcut {...look} icon="bank-transfer" title={t('DEPOSIT_TRANSFER')} onPress={beginInternalTransfer} />
    </View>
  );
});
