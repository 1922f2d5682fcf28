/*
 * Draws one entry of the coin history as a panel: a badge, the signed number of coins, the date
 * with its time and, if there is one, a description below a line. A single test on the entry
 * decides between earned and spent, and the badge's fill, the icon, the sign and the colour of the
 * number all follow from it.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { CoinPicture } from '@/features/account/shared/CoinPicture';
import { formatPoints } from '@/features/account/shared/formatPoints';
import { DateText } from '@/ui/dates/DateText';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Palette } from '@/ui/look/Palette';
import { successColour } from '@/ui/look/successColour';
import { AppText } from '@/ui/text/AppText';
import { LoanPanel } from './LoanPanel';
import type { CoinHistoryEntry } from './sampleCoinHistory';

/**
 * Twice the size of the icon drawn in it.
 */
const BADGE = 48;

/** Coins that the user earned or spent. */
export const CoinHistoryRow = observer(function CoinHistoryRow({ item }: { item: CoinHistoryEntry }) {
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  const { increase, decrease, createDate, description } = item;
  // The increase decides alone: with 5 the row shows a plus sign and 5, and the decrease isn't
  // looked at. With an increase of 0 and a decrease of 3 it shows a minus sign and 3. The decrease
  // has to be a positive number, as the sign is put before it here.
  const isCredit = increase > 0;
  return (
    <LoanPanel>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <Badge size={BADGE} fill={isCredit ? Palette.successLight : Palette.errorLight} style={{ opacity: 0.7 }}>
          <AppIcon name={isCredit ? 'coin-receive' : 'coin-spent'} size={24} isBlack />
        </Badge>
        <View style={{ flex: 1, gap: 4 }}>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
            <CoinPicture size={16} />
            <AppText
              style={{ fontSize: 14, fontWeight: '700', color: isCredit ? successColour() : NEWCOLORS.errorRed }}
            >
              {leftToRightText(isCredit ? `+${formatPoints(increase)}` : `-${formatPoints(decrease)}`)}
            </AppText>
          </View>
          <DateText value={createDate} showTime />
        </View>
      </View>
      {description ? (
        <AppText
          style={{
            // Across the whole card.
            marginHorizontal: -16,
            paddingHorizontal: 16,
            paddingTop: 10,
            borderTopWidth: 1,
            borderColor: NEWCOLORS.border,
            fontSize: 10,
            color: isDarkmode ? NEWCOLORS.neutralDark : Palette.neutralDark,
          }}
        >
          {description}
        </AppText>
      ) : null}
    </LoanPanel>
  );
});
