import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { BillKind } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { RIAL } from '@/ui/amounts/businessCurrency';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { successColour } from '@/ui/look/successColour';
import { AppText } from '@/ui/text/AppText';
import { billKind } from './billKinds';

interface BillCardProps {
  kind: BillKind;
  /** The name of the bill; its kind without one. */
  name?: string;
  billId?: string;
  /** Rials. */
  amount?: number;
  /** There is nothing left to pay. */
  isPaid?: boolean;
  /** Given where one of several is chosen. */
  isChosen?: boolean;
  /** Greyed, and takes no press. */
  isInactive?: boolean;
  onPress?: () => void;
}

/** A bill in a list. */
export const BillCard = observer(function BillCard({
  kind,
  name,
  billId,
  amount,
  isPaid,
  isChosen,
  isInactive,
  onPress,
}: BillCardProps) {
  const { t } = useTranslation();
  const { border, major } = preferencesStore.NEWCOLORS;
  const isChoice = isChosen !== undefined;
  const Box = onPress ? Pressable : View;
  return (
    <Box
      {...(onPress && {
        accessibilityRole: isChoice ? 'radio' : 'button',
        'aria-checked': isChosen,
        disabled: isInactive,
        onPress,
      })}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        padding: 12,
        borderWidth: 1,
        borderRadius: 16,
        borderColor: isChosen ? Palette.primaryDarker : border,
        backgroundColor: major,
        opacity: isInactive ? 0.5 : 1,
      }}
    >
      <Picture source={billKind(kind).picture} aria-hidden style={{ width: 53, height: 53, borderRadius: 27 }} />
      <View style={{ flex: 1, gap: 6 }}>
        <AppText numberOfLines={1} style={{ fontSize: 14, fontWeight: '700' }}>
          {name || t(kind)}
        </AppText>
        <CurrencyText currency={RIAL}>{amount}</CurrencyText>
        {isPaid ? <AppText style={{ fontWeight: '700', color: successColour() }}>{t('PAID')}</AppText> : null}
        {billId ? <AppText style={{ fontSize: 12 }}>{`${t('BILL_ID')}: ${billId}`}</AppText> : null}
      </View>
    </Box>
  );
});
