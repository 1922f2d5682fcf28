import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { SayadChequeInfo } from '@/api/sayad';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { RIAL } from '@/ui/amounts/businessCurrency';
import { GreyRow } from '@/ui/cards/GreyRow';
import { convertBankDateToMiliseconds } from '@/ui/dates/bankDates';
import { leftToRightText } from '@/ui/look/leftToRight';

interface SayadChequeCardProps {
  /** Milliseconds for a cheque that isn't registered yet; otherwise as the registry writes it. */
  chequeInfo: Omit<SayadChequeInfo, 'dueDate'> & { dueDate?: string | number };
  /** What the user says of this very transfer or return, in place of the cheque's own description. */
  description?: string;
}

/** What the registry knows of a cheque. */
export const SayadChequeCard = observer(function SayadChequeCard({ chequeInfo, description }: SayadChequeCardProps) {
  const { t } = useTranslation();
  const { sayadId = '', amount, dueDate, sourceIban } = chequeInfo;
  const facts = [
    ['BANK_CODE', chequeInfo.bankCode],
    ['BRANCH_CODE', chequeInfo.branchCode],
    ['CHEQUE_TYPE', t(chequeInfo.chequeType)],
    ['CHEQUE_STATUS', t(chequeInfo.chequeStatus)],
    ['SOURCE_IBAN', sourceIban && leftToRightText(sourceIban)],
    ['GUARANTEE_STATUS', t(chequeInfo.guaranteeStatus)],
    ['CHEQUE_LOCKED', chequeInfo.locked && t(String(chequeInfo.locked))],
    ['SERIAL_NUMBER', chequeInfo.serialNumber],
    ['SERIES_NUMBER', chequeInfo.seriesNumber],
    ['REASON_CODE', chequeInfo.reasonCode],
  ] as const;
  return (
    <View style={{ gap: 8 }}>
      <GreyRow title={t('SAYAD_ID')} value={leftToRightText(sayadId)} />
      <GreyRow title={t('CHEQUE_AMOUNT')} value={amount} valueType="currency" currency={RIAL} />
      <GreyRow
        title={t('CHEQUE_DUE_DATE')}
        value={typeof dueDate === 'number' ? dueDate : convertBankDateToMiliseconds(dueDate)}
        valueType="date"
      />
      {facts.map(([label, value]) =>
        value ? (
          <GreyRow key={label} title={t(label)} value={value} layout={label === 'SOURCE_IBAN' ? 'column' : 'row'} />
        ) : null,
      )}
      <GreyRow title={t('CHEQUE_DESCRIPTION')} value={description || chequeInfo.description} layout="column" />
    </View>
  );
});
