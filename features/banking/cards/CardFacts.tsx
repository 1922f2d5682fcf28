import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CardBean, CardSummary } from '@/api/bankCards';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BalanceBox } from '@/features/banking/shared/deposits/BalanceBox';
import { addSpaces } from '@/features/banking/shared/numbers/bankNumbers';
import { CopyCard } from '@/features/banking/shared/numbers/CopyCard';
import { GreyRow } from '@/ui/cards/GreyRow';
import { convertBankDateToMiliseconds } from '@/ui/dates/bankDates';
import { displayDate } from '@/ui/dates/dates';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface CardFactsProps {
  card: Partial<CardBean>;
  /** Empty when the bank didn't give it. */
  summary: Partial<CardSummary>;
}

/** All that is known of a card. */
export const CardFacts = observer(function CardFacts({ card, summary }: CardFactsProps) {
  const { t } = useTranslation();
  const { balance, availableBalance, cardStatus, customerFirstName = '', customerLastName = '' } = card;
  const { cif, depositNumber, iban, cardState } = summary;
  const issueDate = displayDate(convertBankDateToMiliseconds(card.issueDate), userAccountStore.language);
  return (
    <>
      {cardStatus === 'HOT' ? (
        <View style={{ padding: 16, borderRadius: 16, backgroundColor: Palette.warningLight }}>
          <AppText style={{ fontSize: 14, color: Palette.neutralDarkest }}>{t('YOUR_CARD_IS_DISABLED')}</AppText>
        </View>
      ) : balance === undefined || balance === null ? null : (
        <BalanceBox balance={balance} availableBalance={availableBalance} />
      )}
      <AppText style={{ fontSize: 16, fontWeight: '700', textAlign: 'center' }}>
        {`${customerFirstName} ${customerLastName}`}
      </AppText>
      <CopyCard title={t('CARD_NUM')} value={card.pan?.replaceAll(' ', '')} shown={addSpaces(card.pan)?.trim()} />
      <CopyCard title={t('CIF')} value={cif} />
      <CopyCard title={t('DEPOSIT_NUMBER')} value={depositNumber} />
      <CopyCard title={t('DEPOSIT_IBAN')} value={iban} />
      {issueDate ? <GreyRow title={t('CARD_ISSUE_DATE')} value={issueDate} /> : null}
      {cardState ? <GreyRow title={t('CARD_STATUS')} value={t(`CARD_STATUS_${cardState}`)} /> : null}
    </>
  );
});
