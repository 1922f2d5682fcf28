/*
 * Splits the instalments of a loan into unpaid and paid ones and shows them as two sections of
 * cards, below a panel with the sum still owed and the dates it runs between. Everything is worked
 * out anew from the given array at each render, so the tab keeps no state of its own. The array's
 * order carries through to the dates and the cards.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { DateText } from '@/ui/dates/DateText';
import { Palette } from '@/ui/look/Palette';
import { successColour } from '@/ui/look/successColour';
import { CollapsibleScrollView } from '@/ui/tabs/CollapsibleScrollView';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { LoanPanel, spreadRow } from './LoanPanel';
import type { LoanInstallment } from './sampleLoans';

/** What is still to be paid of the user's loan, and what has been paid. Nothing can be paid here yet. */
export const InstallmentsTab = observer(function InstallmentsTab({
  installments,
}: {
  /**
   * Must be sorted by due date, earliest first. Nothing sorts it here, yet the panel takes the
   * first and last unpaid entries as the ends of the period, and the first unpaid card gets the
   * button.
   */
  installments: LoanInstallment[];
}) {
  const { t } = useTranslation();
  const unpaid = installments.filter(({ isPaid }) => !isPaid);
  const paid = installments.filter(({ isPaid }) => isPaid);
  // The field named installment is the amount. With one paid and two unpaid instalments of 100
  // each, this gives 200; with none unpaid it gives 0, and the panel leaves out its dates.
  const remaining = unpaid.reduce((total, { installment }) => total + installment, 0);
  return (
    <CollapsibleScrollView>
      <View style={{ padding: 16, gap: 12 }}>
        <LoanPanel>
          <View style={spreadRow}>
            <View style={{ gap: 4 }}>
              <AppText>{t('REMAINING_INSTALLMENTS')}</AppText>
              <CurrencyText style={{ fontSize: 16, fontWeight: '900' }}>{remaining}</CurrencyText>
            </View>
            <AppText style={{ fontWeight: '700', color: successColour() }}>{t('PAY_AT_ONCE')}</AppText>
          </View>
          {unpaid.length > 0 ? (
            <View style={spreadRow}>
              <DateText value={unpaid[0].dueDate} />
              <DateText value={unpaid.at(-1)?.dueDate} />
            </View>
          ) : null}
        </LoanPanel>
        <Section title={t('UNPAID_INSTALLMENTS')} installments={unpaid} hasPayButton />
        <Section title={t('PAID_INSTALLMENTS')} installments={paid} />
      </View>
    </CollapsibleScrollView>
  );
});

interface SectionProps {
  title: string;
  installments: LoanInstallment[];
  /** The first one can be paid. */
  hasPayButton?: boolean;
}

/**
 * Without instalments the heading goes too, so a loan with nothing paid yet shows no empty
 * section. The button goes to index 0 alone, so that a later instalment doesn't offer it before an
 * earlier one.
 */
function Section({ title, installments, hasPayButton }: SectionProps) {
  if (installments.length === 0) return null;
  return (
    <>
      <Heading size={14} style={{ marginTop: 8 }}>
        {title}
      </Heading>
      {installments.map((installment, index) => (
        <InstallmentCard key={installment.id} {...installment} hasPayButton={hasPayButton && index === 0} />
      ))}
    </>
  );
}

/**
 * An observer of its own, as it reads the border colour from the store itself and wouldn't
 * otherwise follow a change of theme. The card gets the fields of the instalment spread out as
 * props.
 */
const InstallmentCard = observer(function InstallmentCard({
  installmentNumber,
  installment,
  dueDate,
  isPaid,
  hasPayButton,
}: LoanInstallment & { hasPayButton?: boolean }) {
  const { t } = useTranslation();
  return (
    <LoanPanel>
      <View style={spreadRow}>
        <AppText style={{ fontWeight: '700' }}>{`${t('INSTALLMENT')} ${installmentNumber}`}</AppText>
        <CurrencyText style={{ fontWeight: '700' }}>{installment}</CurrencyText>
      </View>
      <View style={spreadRow}>
        <DateText value={dueDate} />
        <AppText style={{ fontWeight: '500', color: isPaid ? successColour() : Palette.error }}>
          {isPaid ? t('PAID') : t('UNPAID')}
        </AppText>
      </View>
      {hasPayButton ? (
        <View style={{ paddingTop: 12, borderTopWidth: 1, borderColor: preferencesStore.NEWCOLORS.border }}>
          <PrimaryButton title={t('PAY')} />
        </View>
      ) : null}
    </LoanPanel>
  );
});
