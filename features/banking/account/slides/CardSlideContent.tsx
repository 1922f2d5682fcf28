import { useContext } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CardBean } from '@/api/bankCards';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { addSpaces, cardExpiry, isPeloraDeposit } from '@/features/banking/shared/numbers/bankNumbers';
import { useBankFeature } from '@/features/banking/shared/connection/useBankFeature';
import { BankContext } from '@/session/BankContext';
import { leftToRightText } from '@/ui/look/leftToRight';
import { passThrough } from '@/ui/look/passThrough';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { isRequestable, type CardItem } from '../accountItems';
import { CardRequestSlide } from './CardRequestSlide';
import { slideLook } from './slideLook';
import { BalancePill, CopyNumber, Shortcut, SlideFace } from './SlideParts';

/** A card, or what leads to one. */
export function CardSlideContent({ cardData }: { cardData: CardItem }) {
  return isRequestable(cardData) ? <CardRequestSlide deposit={cardData} /> : <CardFace card={cardData} />;
}

const CardFace = observer(function CardFace({ card }: { card: CardBean }) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const ifCardToCard = useBankFeature('disable-bank-card-to-card');
  const { setCardToCardData } = useContext(BankContext);
  const look = slideLook(isPeloraDeposit(card.depositNumber));
  const text = { fontSize: 12, color: look.ink };
  const holder = `${card.customerFirstName} ${card.customerLastName}`;
  const { year, month } = cardExpiry(card);

  const openDetails = () =>
    navigation.navigate('BankingStack', { screen: 'CardDetailsScreen', params: { cardData: card } });
  const beginCardToCard = () =>
    ifCardToCard(() => {
      setCardToCardData((draft) => ({ ...draft, sourceCard: card }));
      navigation.navigate('BankingStack', { screen: 'CardToCardMainScreen' });
    });
  return (
    <View style={{ flex: 1, justifyContent: 'space-between' }}>
      <SlideFace label={`${t('CARD_DETAILS')} ${leftToRightText(card.pan.slice(-4))}`} onPress={openDetails}>
        <View style={[{ alignItems: 'center', paddingVertical: 8 }, passThrough]}>
          <CopyNumber value={card.pan} shown={addSpaces(card.pan)?.trim()} ink={look.ink} fontSize={18} isBold />
        </View>
        <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 12, pointerEvents: 'none' }}>
          <AppText numberOfLines={1} style={[text, { flexShrink: 1 }]}>
            {holder}
          </AppText>
          {year ? <AppText style={text}>{leftToRightText(`${month}/${year}`)}</AppText> : null}
        </View>
        <View style={{ height: 1, backgroundColor: look.ink, opacity: 0.3, pointerEvents: 'none' }} />
        <View
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            justifyContent: 'space-between',
            gap: 12,
            pointerEvents: 'none',
          }}
        >
          <AppText style={[text, { flexShrink: 1 }]}>
            {card.cardStatus === 'OK' ? '' : t(`CARD_STATUS_${card.cardStatus}`)}
          </AppText>
          <BalancePill balance={card.balance} tile={look.tile} />
        </View>
      </SlideFace>
      <View style={{ flexDirection: 'row' }}>
        <Shortcut {...look} icon="card-to-card" title={t('CARD_TO_CARD')} onPress={beginCardToCard} />
      </View>
    </View>
  );
});
