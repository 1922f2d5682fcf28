import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getCardStatus, type CardOrderState } from '@/api/bankCards';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { cardOrderOf } from '@/features/banking/shared/cards/cardOrders';
import { refreshBankData } from '@/features/banking/shared/orders/bankChanges';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { convertBankDateToMiliseconds } from '@/ui/dates/bankDates';
import { Palette } from '@/ui/look/Palette';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import type { RequestableCard } from '../accountItems';
import { CardRequestStatus } from './CardRequestStatus';
import { slideLook } from './slideLook';
import { CopyNumber } from './SlideParts';

const DAY_MS = 24 * 60 * 60_000;

/** The bank takes the request of a card a day after it has opened the deposit. */
function isOpenLongEnough({ inaugurationDate }: RequestableCard): boolean {
  const openedAt = convertBankDateToMiliseconds(inaugurationDate);
  return openedAt !== '' && openedAt < Date.now() - DAY_MS;
}

/** Stands among the cards for a deposit that has none: a card can be requested there, and the request be followed. */
export const CardRequestSlide = observer(function CardRequestSlide({ deposit }: { deposit: RequestableCard }) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const checking = useBusy();
  const [status, setStatus] = useState<CardOrderState>();
  const { ink } = slideLook(true);
  const hasRequestedCard = Boolean(cardOrderOf(deposit.depositNumber));

  const checkCardStatus = () =>
    checking.run(async (isHere) => {
      const id = cardOrderOf(deposit.depositNumber)?.id;
      if (!id) return;
      const reply = await getCardStatus(businessStore.selectedBankDetailsObj.bankId, id);
      if (!isHere()) return;
      if (!reply?.success) {
        ToastItAlert(t('problem'));
        return;
      }
      const details = reply.data?.result?.processDetails;
      const value = details?.find(({ title }) => title === 'status')?.value;
      if (details) setStatus((value || 'IN_PROGRESS') as CardOrderState);
    });
  const requestCard = () =>
    navigation.navigate('BankingStack', { screen: 'CardRequestScreen', params: { depositData: deposit } });

  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 }}>
      <CopyNumber value={deposit.depositNumber} ink={ink} fontSize={14} isBold />
      <AppText numberOfLines={1} style={{ fontSize: 12, marginBottom: 16, color: ink }}>
        {deposit.depositTitle}
      </AppText>
      <CardActionButtons
        hasRequestedCard={hasRequestedCard}
        deposit={deposit}
        isChecking={checking.isBusy}
        onCheck={() => void checkCardStatus()}
        onRequest={requestCard}
      />
      {status ? (
        <CardRequestStatus
          status={status}
          onClose={() => {
            setStatus(undefined);
            // The new card takes the place of this slide.
            if (status === 'ISSUED') refreshBankData();
          }}
          onRequestAgain={() => {
            setStatus(undefined);
            requestCard();
          }}
        />
      ) : null}
    </View>
  );
});

interface CardActionButtonsProps {
  hasRequestedCard: boolean;
  deposit: RequestableCard;
  isChecking: boolean;
  onCheck: () => void;
  onRequest: () => void;
}

function CardActionButtons({ hasRequestedCard, deposit, isChecking, onCheck, onRequest }: CardActionButtonsProps) {
  const { t } = useTranslation();
  // The usual dark button would be lost on the slide's ground.
  const look = { style: { backgroundColor: Palette.primary }, titleStyle: { color: Palette.neutralDarkest } };
  if (hasRequestedCard)
    return <PrimaryButton {...look} title={t('CHECK_CARD_STATUS')} isLoading={isChecking} onPress={onCheck} />;
  if (isOpenLongEnough(deposit)) return <PrimaryButton {...look} title={t('REQUEST_CARD')} onPress={onRequest} />;
  return (
    <AppText style={{ fontSize: 12, textAlign: 'center', color: 'white' }}>
      {t('WAIT_24_HOURS_FOR_CARD_STATUS_UPDATE')}
    </AppText>
  );
}
