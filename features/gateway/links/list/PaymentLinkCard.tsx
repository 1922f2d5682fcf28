/*
 * Draws one link of a list as a card with its picture, title, state, price and counts, and opens
 * the link's page when pressed. It loads nothing itself: what it shows comes from the link it is
 * given, and that same link goes on to the details page. The state beside the title is left to
 * LinkStateText, which may bring a pressable tooltip of its own into the card.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { PaymentLink, PaymentLinkType } from '@/api/gateway';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { RecordCard } from '@/ui/cards/RecordCard';
import { RecordPicture } from '@/ui/files/RecordPicture';
import type { IconName } from '@/ui/icons/AppIcon';
import { successColour } from '@/ui/look/successColour';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { LinkStateText } from './LinkStateText';

/**
 * The Record type makes the compiler demand an icon for each known link type. A type outside it
 * can still arrive at run time, and the card then falls back to the product icon.
 */
const typeIcons: Record<PaymentLinkType, IconName> = {
  PAYMENT: 'link-pay-fill',
  EVENT: 'link-event-fill',
  PURCHASE: 'link-product-fill',
};

interface PaymentLinkCardProps {
  linkData: PaymentLink;
}

/** One link of a list, which opens its page. */
export const PaymentLinkCard = observer(function PaymentLinkCard({ linkData }: PaymentLinkCardProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { neutralDarker } = preferencesStore.NEWCOLORS;
  // Price and count treat zero differently. A price of 0, an empty one or a missing one fails the
  // Number test and reads as "no amount". A count of 0 is a real answer, so it is shown as 0
  // remaining, and just null or undefined leaves that text out. A missing number of sales reads as
  // 0.
  const { type, title, price, count, headerImageUrl, paidTransactionsCount } = linkData;
  // Shared by the card and the title button inside it, so both lead to the same page. The inner
  // button takes a press on the title itself, so the page isn't opened twice.
  const open = () => navigation.navigate('PeloraPayStack', { screen: 'LinkDetailsScreen', params: { linkData } });
  const fact = { fontSize: 12, color: neutralDarker };
  return (
    <RecordCard style={{ padding: 0 }}>
      {/* The whole card opens the page, but its title is the button: a lock's reason is a button too. */}
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={open}
        style={({ pressed }) => ({
          flex: 1,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 12,
          padding: 12,
          opacity: pressed ? 0.5 : 1,
        })}
      >
        <RecordPicture
          picture={headerImageUrl}
          icon={typeIcons[type] ?? 'link-product-fill'}
          size={64}
          iconSize={32}
          borderRadius={10}
        />
        <View style={{ flex: 1, gap: 6 }}>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
            <Pressable accessibilityRole="button" onPress={open} style={{ flexShrink: 1 }}>
              <AppText numberOfLines={1} style={{ fontSize: 14, fontWeight: '700' }}>
                {title}
              </AppText>
            </Pressable>
            <LinkStateText linkData={linkData} />
          </View>
          {Number(price) ? (
            <RialAmountText style={{ fontSize: 14, fontWeight: '700', color: successColour() }}>{price}</RialAmountText>
          ) : (
            <AppText style={{ fontSize: 14 }}>{t('NO_AMOUNT')}</AppText>
          )}
          <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 4 }}>
            <AppText style={fact}>{`${t('TOTAL_SOLD_NUMBER')}: ${paidTransactionsCount ?? 0}`}</AppText>
            {count === undefined || count === null ? null : (
              <AppText style={fact}>{`${t('REMAINING_COUNT')}: ${count}`}</AppText>
            )}
          </View>
        </View>
      </Pressable>
    </RecordCard>
  );
});
