/*
 * Lays out one loan request as a panel: amount and status, terms, request date, total to repay,
 * and a row of buttons. The record is SAMPLE_LOAN_REQUEST, so the tab needs neither props nor
 * state. The total isn't read from the record but worked out at each render from the loan amount,
 * the number of installments and the annual rate.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Palette } from '@/ui/look/Palette';
import { successColour } from '@/ui/look/successColour';
import { CollapsibleScrollView } from '@/ui/tabs/CollapsibleScrollView';
import { AppText } from '@/ui/text/AppText';
import { LoanPanel, spreadRow } from './LoanPanel';
import { ANNUAL_PROFIT, LOAN_ANNUAL_RATE_PERCENT, totalRepaymentEqualPrincipal } from './loanPlans';
import { SAMPLE_LOAN_REQUEST } from './sampleLoans';

/** The requests that wait for a decision. */
export const LoanRequestsTab = observer(function LoanRequestsTab() {
  const { t } = useTranslation();
  // status is both the translation key and the value that picks the colour: 'PENDING' gets the
  // warning colour, and other values fall to the success colour. requestDate is parsed by Date and
  // written with the runtime's default locale and time zone, as toLocaleDateString gets no
  // arguments.
  const { loanAmount, requestDate, status } = SAMPLE_LOAN_REQUEST;
  // The installment count stands here twice: as fixed text in the terms row (۱۲ is 12) and as the
  // 12 given to totalRepaymentEqualPrincipal. The two must change together, or the total would no
  // longer belong to the count shown above it.
  return (
    <CollapsibleScrollView>
      <View style={{ padding: 16 }}>
        <LoanPanel>
          <View style={spreadRow}>
            <CurrencyText style={{ fontSize: 16, fontWeight: '900', color: successColour() }}>
              {loanAmount}
            </CurrencyText>
            <AppText
              style={{
                fontWeight: '700',
                textTransform: 'uppercase',
                color: status === 'PENDING' ? Palette.warningDark : Palette.success,
              }}
            >
              {t(status)}
            </AppText>
          </View>
          <View style={spreadRow}>
            <AppText>{ANNUAL_PROFIT}</AppText>
            <AppText>۱۲ قسط</AppText>
          </View>
          <View style={spreadRow}>
            <AppText>{t('REQUEST_DATE')}</AppText>
            <AppText>{new Date(requestDate).toLocaleDateString()}</AppText>
          </View>
          <View style={spreadRow}>
            <AppText>مجموع اقساط</AppText>
            <CurrencyText style={{ fontWeight: '700' }}>
              {totalRepaymentEqualPrincipal(loanAmount, 12, LOAN_ANNUAL_RATE_PERCENT)}
            </CurrencyText>
          </View>
          <ButtonRow style={{ marginTop: 6 }}>
            <SecondaryButton title={t('CANCEL')} titleStyle={{ color: Palette.error }} />
            <SecondaryButton title={t('TRACKING')} />
          </ButtonRow>
        </LoanPanel>
      </View>
    </CollapsibleScrollView>
  );
});
