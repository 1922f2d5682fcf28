import { observer } from 'mobx-react-lite';
import { View, type ViewStyle } from 'react-native';
import type { LoyaltyHistoryEntry } from '@/api/account';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CoinPicture } from '@/features/account/shared/CoinPicture';
import { formatPoints } from '@/features/account/shared/formatPoints';
import { DateText } from '@/ui/dates/DateText';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Palette } from '@/ui/look/Palette';
import { successColour } from '@/ui/look/successColour';
import { AppText } from '@/ui/text/AppText';
import { Skeleton } from '@/ui/waiting/Skeleton';

const BADGE = 44;

const card = (): ViewStyle => ({
  padding: 12,
  borderWidth: 1,
  borderRadius: 16,
  borderColor: preferencesStore.NEWCOLORS.border,
  backgroundColor: preferencesStore.NEWCOLORS.major,
});
const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 12 };

/** Points that the user gained or spent. */
export const LoyaltyPointRow = observer(function LoyaltyPointRow({ item }: { item: LoyaltyHistoryEntry }) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  const isGain = item.increase > 0;
  const amount = `${isGain ? '+' : '-'}${formatPoints(isGain ? item.increase : item.decrease)}`;
  const gainColour = successColour();
  const origins: Partial<Record<string, string>> = { SYSTEM: t('BY_USER'), MANUAL: t('PELORA_TEAM') };
  return (
    <View style={card()}>
      <View style={row}>
        <Badge size={BADGE} fill={isGain ? Palette.successLight : Palette.errorLight}>
          <AppIcon name={isGain ? 'bank-transfer-in' : 'bank-transfer-out'} color="black" />
        </Badge>
        <View style={{ flex: 1, gap: 2 }}>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
            <CoinPicture size={20} />
            <AppText style={{ fontSize: 16, fontWeight: '700', color: isGain ? gainColour : NEWCOLORS.errorRed }}>
              {leftToRightText(amount)}
            </AppText>
          </View>
          <DateText value={item.createDate} showTime style={{ fontSize: 12, color: NEWCOLORS.darkGray }} />
        </View>
        {item.transactionType ? (
          <AppText
            style={{
              paddingVertical: 4,
              paddingHorizontal: 10,
              borderRadius: 12,
              overflow: 'hidden',
              fontSize: 12,
              backgroundColor: NEWCOLORS.neutralBody,
            }}
          >
            {origins[item.transactionType] ?? t(item.transactionType)}
          </AppText>
        ) : null}
      </View>
      {item.description ? (
        <AppText
          style={{ marginTop: 12, paddingTop: 12, borderTopWidth: 1, borderColor: NEWCOLORS.border, fontSize: 12 }}
        >
          {item.description}
        </AppText>
      ) : null}
    </View>
  );
});

/** Holds the place of a row that is being loaded. */
export const LoadingItem = observer(function LoadingItem() {
  return (
    <View style={[card(), row]}>
      <Skeleton width={BADGE} height={BADGE} style={{ borderRadius: BADGE / 2 }} />
      <View style={{ flex: 1, gap: 8 }}>
        <Skeleton width={96} height={16} />
        <Skeleton width={140} height={12} />
      </View>
      <Skeleton width={64} height={24} style={{ borderRadius: 12 }} />
    </View>
  );
});
