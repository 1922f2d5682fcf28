import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useStepInput } from '@/features/banking/shared/orders/drafts';
import type { BillRoutes } from '@/features/bills/billRoutes';
import {
  extractBillInfo,
  generateBillTitle,
  inquireBill,
  tellNothingToPay,
  type BillInquiryResult,
} from '@/features/bills/shared/billInquiry';
import { billKind, hasTerms } from '@/features/bills/shared/billKinds';
import { BillNumberField } from '@/features/bills/shared/BillNumberField';
import { CheckRow } from '@/ui/choices/CheckRow';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { useCopiedText } from '@/ui/fields/useCopiedText';
import { FormPage } from '@/ui/pages/frames/FormPage';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { useBusy } from '@/ui/waiting/useBusy';
import { emptyBillForm, isBillFormComplete, type BillForm } from './billForm';
import { BillInquiryResultModal } from './BillInquiryResultModal';
import { saveBill } from './saveBill';

const saving = { isSaved: true };

/** Asks what one bill owes, and keeps it among those of the business. */
export default observer(function BillFormScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<BillRoutes>>();
  const type = useRoute<RouteProp<BillRoutes, 'BillFormScreen'>>().params?.type ?? 'OTHER_BILLS';
  const page = `INQUIRE_N_PAY_BILL ${type}` as const;
  const [form, change] = useStepInput(page, 0, emptyBillForm);
  const [{ isSaved }, changeSaving] = useStepInput(page, 0, saving);
  /** The title that the last bill was given here: another bill gets its own. */
  const [madeTitle, setMadeTitle] = useState('');
  const [result, setResult] = useState<BillInquiryResult>();
  const { isBusy, run } = useBusy();
  const setField = (name: keyof BillForm) => (value: string) => change({ [name]: value });

  const takeCopied = useLatestCallback((copied: string) => {
    const ids = extractBillInfo(copied);
    // Doesn't replace what the user has typed meanwhile.
    if (ids && !form.billId && !form.payId) change(ids);
  });
  useCopiedText(true, takeCopied);

  const { number, inquiry } = billKind(type);
  const isSavable = inquiry !== undefined;
  const handleNext = () =>
    run(async (isHere) => {
      const found = await inquireBill(type, form);
      if (!isHere()) return;
      if (!found.result) {
        tellNothingToPay(found);
        return;
      }
      if (isSavable && isSaved) {
        const typedTitle = form.billTitle === madeTitle ? '' : form.billTitle.trim();
        const title = typedTitle || generateBillTitle(type, found.answer, form[number]);
        if (!typedTitle) {
          setMadeTitle(title);
          setField('billTitle')(title);
        }
        const bill = { billId: found.result.BillID ?? '', billName: title, billType: type };
        await saveBill({ ...bill, ...(hasTerms(type) && { [number]: form[number] }) }, typedTitle !== '');
        if (!isHere()) return;
      }
      setResult(found.result);
    });

  return (
    <FormPage
      title={t('INQUIRE_N_PAY_BILL')}
      noBack
      onSave={() => void handleNext()}
      saveTitle={t('INQUIRE')}
      isSaving={isBusy}
      deactive={!isBillFormComplete(type, form)}
    >
      <AppText style={{ marginBottom: 8, textAlign: 'center' }}>{t('ENTER_REQUIRED_INFORMATION')}</AppText>
      <BillNumberField name={number} value={form[number]} onChange={setField(number)} isHeld={isBusy} />
      {isSavable ? (
        <CheckRow
          title={t('SAVE_TO_MY_BILLS')}
          isChecked={isSaved}
          onPress={() => changeSaving({ isSaved: !isSaved })}
        />
      ) : (
        <BillNumberField name="payId" value={form.payId} onChange={setField('payId')} isHeld={isBusy} />
      )}
      {isSavable && isSaved ? (
        <FloatingLabelInput
          placeholder={t('BILL_TITLE')}
          value={form.billTitle}
          onChangeText={setField('billTitle')}
          editable={!isBusy}
        />
      ) : null}
      {result ? (
        <BillInquiryResultModal
          inquiryResult={result}
          onModalClose={() => setResult(undefined)}
          handlePay={(bill) => {
            navigation.navigate('BillsToPayScreen', { bills: [bill] });
            setResult(undefined);
          }}
        />
      ) : null}
    </FormPage>
  );
});
