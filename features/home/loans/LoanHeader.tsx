/*
 * Draws the top of the loan dashboard at a fixed height: a bar with the back button and title, and
 * below it one large pressable card with the coin balance, which opens CoinHistoryScreen. The
 * navigation object comes in as a prop from the dashboard. The balance is SAMPLE_COIN_BALANCE, the
 * same constant that the loan types tab hands to the first request step, so both places start from
 * one number.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CoinPicture } from '@/features/account/shared/CoinPicture';
import { formatPoints } from '@/features/account/shared/formatPoints';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import type { LoanRoutes } from '@/features/home/LoanStack';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { SAMPLE_COIN_BALANCE } from './sampleLoans';

/**
 * Shared with the dashboard's CollapsibleTabView. The bar takes 56 and the card's margins 8 above
 * and 16 below; flex: 1 gives the card the rest, 256 - 56 - 8 - 16 = 176. Changing the number
 * therefore resizes the card, not the bar.
 */
export const LOAN_HEADER_HEIGHT = 256;

/**
 * Comes from Palette, as the card's fill does, and not from preferencesStore. It stands last in
 * the style arrays, so its colour wins over an earlier one.
 */
const ink = { color: Palette.neutralDarkest };

/** The way back, and the user's coins with the way to their history. */
export const LoanHeader = observer(function LoanHeader({ navigation }: { navigation: StackNavigation<LoanRoutes> }) {
  const { t } = useTranslation();
  // The empty 40-wide view keeps room opposite the back button; without it the title would be
  // centred in the remaining space and sit off the middle of the bar. The arrow and chevron names
  // are swapped by isRtl, so back points right in a right-to-left layout.
  return (
    <View style={{ height: LOAN_HEADER_HEIGHT, backgroundColor: Palette.neutralDarkest }}>
      <View style={{ height: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 }}>
        <IconButton
          icon={isRtl() ? 'arrow-right' : 'arrow-left'}
          color="white"
          label={t('BACK')}
          onPress={navigation.goBack}
        />
        <Heading style={{ flex: 1, textAlign: 'center', color: 'white' }}>{t('LOAN')}</Heading>
        <View style={{ width: 40 }} />
      </View>
      <Pressable
        accessibilityRole="button"
        onPress={() => navigation.navigate('CoinHistoryScreen')}
        style={({ pressed }) => ({
          flex: 1,
          justifyContent: 'space-between',
          margin: 16,
          marginTop: 8,
          padding: 16,
          borderRadius: 20,
          backgroundColor: Palette.primary,
          opacity: pressed ? 0.8 : 1,
        })}
      >
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
          <View style={{ padding: 8, borderRadius: 16, backgroundColor: Palette.primaryLighter }}>
            <CoinPicture size={48} />
          </View>
          <AppText style={[{ fontSize: 14, fontWeight: '500' }, ink]}>{t('MY_COINS')}</AppText>
        </View>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 4 }}>
          <AppText style={[{ flex: 1, fontSize: 28, fontWeight: '900' }, ink]}>
            {formatPoints(SAMPLE_COIN_BALANCE)}
          </AppText>
          <AppText style={[{ fontWeight: '500' }, ink]}>{t('HISTORY')}</AppText>
          <AppIcon name={isRtl() ? 'chevron-left' : 'chevron-right'} size={14} isBlack />
        </View>
      </Pressable>
    </View>
  );
});
