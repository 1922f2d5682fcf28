import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { RIAL } from '@/ui/amounts/businessCurrency';
import { RadioMark } from '@/ui/choices/RadioMark';
import { AppText } from '@/ui/text/AppText';
import type { BillInquiryResult, BillTerm } from './billInquiry';

interface TermChoiceProps {
  result: BillInquiryResult;
  /** `defaultTerm` gives the first one. */
  term: BillTerm | undefined;
  onChoose: (term: BillTerm) => void;
}

/** What of a phone bill is to be paid. */
export const TermChoice = observer(function TermChoice({ result, term, onChoose }: TermChoiceProps) {
  const { t } = useTranslation();
  const { border, major, primary } = preferencesStore.NEWCOLORS;
  const terms: BillTerm[] = result.MidTerm ? ['MidTerm', 'FinalTerm'] : ['FinalTerm'];
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={t('SELECT_PAYMENT_TERM')} style={{ gap: 12 }}>
      <AppText style={{ fontSize: 14, fontWeight: '700' }}>{t('SELECT_PAYMENT_TERM')}</AppText>
      {terms.map((one) => {
        const amount = result[one]?.Amount;
        const isPayable = Number(amount) > 0;
        const isChosen = one === term && isPayable;
        return (
          <Pressable
            key={one}
            accessibilityRole="radio"
            aria-checked={isChosen}
            disabled={!isPayable}
            onPress={() => onChoose(one)}
            style={{
              minHeight: 56,
              flexDirection: 'row',
              alignItems: 'center',
              justifyContent: 'space-between',
              gap: 12,
              paddingHorizontal: 16,
              borderWidth: 1,
              borderRadius: 12,
              borderColor: isChosen ? primary : border,
              backgroundColor: major,
              opacity: isPayable ? 1 : 0.7,
            }}
          >
            <AppText style={{ flexShrink: 1 }}>{t(one === 'MidTerm' ? 'MID_TERM' : 'FINAL_TERM')}</AppText>
            {result[one] ? (
              <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
                <CurrencyText currency={RIAL} style={{ fontWeight: '700' }}>
                  {amount}
                </CurrencyText>
                <RadioMark isChecked={isChosen} />
              </View>
            ) : (
              <AppText style={{ fontWeight: '700' }}>{t('PAID')}</AppText>
            )}
          </Pressable>
        );
      })}
    </View>
  );
});
