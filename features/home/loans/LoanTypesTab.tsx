/*
 * Lists the entries of LOAN_TYPES as cards and opens the first request step when an active one is
 * pressed. LoanTypesTab owns the navigation callback and gives the same one to each card; LoanCard
 * draws its loan and reports the press. An inactive loan stays in the list, but its card is
 * disabled and carries a badge.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { successColour } from '@/ui/look/successColour';
import type { LoanRoutes } from '@/features/home/LoanStack';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { CollapsibleScrollView } from '@/ui/tabs/CollapsibleScrollView';
import { AppText } from '@/ui/text/AppText';
import { LOAN_TYPES, SAMPLE_COIN_BALANCE, type LoanType } from './sampleLoans';

interface LoanTypesTabProps {
  navigation: StackNavigation<LoanRoutes>;
}

export const LoanTypesTab = observer(function LoanTypesTab({ navigation }: LoanTypesTabProps) {
  const { t } = useTranslation();
  // The balance travels as a route parameter. The first step compares it with the coins each plan
  // needs and then puts it in the parameters for the following steps.
  const requestLoan = () => navigation.navigate('RequestLoanStep1Screen', { availableCoins: SAMPLE_COIN_BALANCE });
  // loan.text is the React key as well as the translation key of the title, so two loan types
  // can't share one text.
  return (
    <CollapsibleScrollView>
      <View style={{ padding: 16, gap: 16 }}>
        <AppText style={{ lineHeight: 22 }}>{t('LOAN_REQUEST_DESCRIPTION')}</AppText>
        {LOAN_TYPES.map((loan) => (
          <LoanCard key={loan.text} loan={loan} onPress={requestLoan} />
        ))}
      </View>
    </CollapsibleScrollView>
  );
});

/**
 * Stands below the component that uses it, which works because LoanTypesTab reads the constant
 * when it renders, after the whole module has been evaluated.
 */
const LoanCard = observer(function LoanCard({ loan, onPress }: { loan: LoanType; onPress: () => void }) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  // The const assertion keeps fontWeight as the literal '500'; widened to string, it would not fit
  // the text style type. Both amounts and the dash share the object, so the range looks like one
  // piece of text.
  const colour = { fontWeight: '500', color: successColour() } as const;
  // isActive decides four things at once: whether the press is enabled, the fill, the top padding
  // and the badge. A new inactive look has to keep them in step.
  const { text, minAmount, maxAmount, isActive } = loan;
  // The badge is positioned absolutely and takes no room in the row, hence the 8 extra units of
  // top padding (24 instead of 16) on an inactive card. It uses end and start sides, so it changes
  // corner with the layout direction. Its corner radius of 15 is the card's 16 less the border of
  // 1, which lets it follow the inner curve.
  return (
    <Pressable
      accessibilityRole="button"
      disabled={!isActive}
      onPress={onPress}
      style={({ pressed }) => ({
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        padding: 16,
        // Below the badge.
        paddingTop: isActive ? 16 : 24,
        borderWidth: 1,
        borderRadius: 16,
        borderColor: NEWCOLORS.border,
        backgroundColor: isActive ? NEWCOLORS.major : NEWCOLORS.neutralBody,
        opacity: pressed ? 0.7 : 1,
      })}
    >
      <View style={{ padding: 12, borderRadius: 12, backgroundColor: Palette.primaryLighter }}>
        <AppIcon name="bank" size={24} isBlack />
      </View>
      <View style={{ flex: 1, gap: 8 }}>
        <AppText style={{ fontSize: 14, fontWeight: '700' }}>{t(text)}</AppText>
        {/* A text for each amount: in one, the larger would come first from right to left. */}
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 }}>
          <CurrencyText noCurrency style={colour}>
            {minAmount}
          </CurrencyText>
          <AppText style={colour}>-</AppText>
          <CurrencyText style={colour}>{maxAmount}</CurrencyText>
        </View>
      </View>
      {isActive ? null : (
        <AppText
          style={{
            position: 'absolute',
            top: 0,
            end: 0,
            paddingVertical: 4,
            paddingHorizontal: 10,
            borderTopEndRadius: 15,
            borderBottomStartRadius: 12,
            overflow: 'hidden',
            fontSize: 10,
            fontWeight: '700',
            color: 'white',
            backgroundColor: NEWCOLORS.primary,
          }}
        >
          {t('COMING_SOON')}
        </AppText>
      )}
    </Pressable>
  );
});
