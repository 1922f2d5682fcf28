import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { toBillToPay } from '@/features/bills/shared/basket';
import type { BillToPay } from '@/session/bankSession';
import { AmountToPay, BillHead } from '@/features/bills/shared/BillHead';
import type { BillInquiryResult } from '@/features/bills/shared/billInquiry';
import { hasTerms } from '@/features/bills/shared/billKinds';
import { BillRows } from '@/features/bills/shared/BillRows';
import { TermChoice } from '@/features/bills/shared/TermChoice';
import { useTerm } from '@/features/bills/shared/useTerm';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { ModalPage } from '@/ui/pages/frames/ModalPage';

interface BillInquiryResultModalProps {
  inquiryResult: BillInquiryResult;
  onModalClose: () => void;
  handlePay: (bill: BillToPay) => void;
  /** Adds the bill to others, to be paid with them. */
  isList?: boolean;
}

/** What a bill owes, and the way to pay it. */
export const BillInquiryResultModal = whileOpen(function BillInquiryResultModal({
  inquiryResult: result,
  onModalClose,
  handlePay,
  isList,
}: BillInquiryResultModalProps) {
  const { t } = useTranslation();
  const [term, chooseTerm] = useTerm(result);
  const bill = toBillToPay(result, term);
  return (
    <ModalPage
      onClose={onModalClose}
      title={t(result.type)}
      header={
        <View style={{ paddingHorizontal: 16, paddingTop: 24, paddingBottom: 8 }}>
          <BillHead result={result} />
        </View>
      }
      footer={
        <View style={{ flex: 1 }}>
          {bill ? (
            <DialogButtons
              isSaving={false}
              onCancel={onModalClose}
              saveTitle={t(isList ? 'ADD_TO_LIST' : 'PAY')}
              onSave={() => handlePay(bill)}
            />
          ) : (
            <SecondaryButton title={t('BACK')} onPress={onModalClose} />
          )}
        </View>
      }
    >
      {hasTerms(result.type) ? (
        <TermChoice result={result} term={term} onChoose={chooseTerm} />
      ) : (
        <View style={{ gap: 16 }}>
          <AmountToPay amount={result.Amount} />
          <BillRows result={result} />
        </View>
      )}
    </ModalPage>
  );
});
