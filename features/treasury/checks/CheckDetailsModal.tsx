import { View } from 'react-native';
import type { Check } from '@/api/checks';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { EnteredBy } from '@/features/business/shared/EnteredBy';
import { GreyRow } from '@/ui/cards/GreyRow';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { Heading } from '@/ui/text/Heading';

interface CheckDetailsModalProps {
  onClose: () => void;
  check: Check;
}

const trimmed = (text: string | undefined) => text?.trim() ?? '';

/** All that a cheque says. */
export const CheckDetailsModal = whileOpen(function CheckDetailsModal({ onClose, check }: CheckDetailsModalProps) {
  const { t } = useTranslation();
  const { number, amount, type, status, customerDisplayName, receivedDate, dueDate, sendToBankDate } = check;
  const isIssued = type === 'ISSUED';
  return (
    <BottomSheetModal
      hasCloseBtn
      fixedHeight
      modalHeight="75%"
      label={t('DETAILS')}
      onModalClose={onClose}
      style={{ padding: 16 }}
    >
      <Heading style={{ marginEnd: 40 }}>{t('DETAILS')}</Heading>
      <View style={{ gap: 8, marginTop: 24, paddingBottom: 16 }}>
        <GreyRow title={t('number')} value={number ?? ''} />
        <GreyRow title={t('amount')} value={amount} valueType="currency" />
        <GreyRow title={t('type')} value={t(type)} />
        <GreyRow title={t('STATUS')} value={t(status)} />
        {customerDisplayName ? (
          <GreyRow title={t(isIssued ? 'RECEIVER' : 'ISSUER')} value={customerDisplayName} />
        ) : null}
        {isIssued ? (
          <GreyRow
            title={t('CHECK_ISSUED_ACCOUNTING_BANK')}
            value={trimmed(check.bankAccountDisplayName) || trimmed(check.bankAccountId)}
          />
        ) : (
          <GreyRow
            title={t('issuerBank')}
            value={[trimmed(check.issuerBank), trimmed(check.issuerBranch)].filter(Boolean).join(' - ')}
          />
        )}
        <GreyRow title={t('description')} value={trimmed(check.description)} layout="column" />
        <GreyRow title={t(type === 'RECEIVED' ? 'receivedDate' : 'issuedDate')} value={receivedDate} valueType="date" />
        <GreyRow title={t('dueDate')} value={dueDate} valueType="date" />
        {type === 'RECEIVED' ? <GreyRow title={t('sendToBankDate')} value={sendToBankDate} valueType="date" /> : null}
        <EnteredBy id={check.enteredBy} />
      </View>
    </BottomSheetModal>
  );
});
