import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useStepInput } from '@/features/banking/shared/orders/drafts';
import type { BillRoutes } from '@/features/bills/billRoutes';
import { extractBillInfo, inquireBill, tellNothingToPay } from '@/features/bills/shared/billInquiry';
import { BillNumberField } from '@/features/bills/shared/BillNumberField';
import { useCopiedText } from '@/ui/fields/useCopiedText';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { useBusy } from '@/ui/waiting/useBusy';
import { PayingStep } from './PayingStep';

const noIds = { billId: '', payId: '' };

/** Asks for any bill by its two ids, to pay it alone. */
export default observer(function BillInfoScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<BillRoutes>>();
  const [ids, change] = useStepInput('PAY_BILL', 1, noIds);
  const isEmpty = !ids.billId && !ids.payId;
  const { isBusy, run } = useBusy();

  const fillIn = useLatestCallback((copied: typeof noIds) => {
    if (isEmpty) change(copied);
  });
  useCopiedText(isEmpty, (text) => {
    const { billId, payId } = extractBillInfo(text) ?? {};
    if (billId && payId) fillIn({ billId, payId });
  });

  const handleNext = () =>
    run(async (isHere) => {
      const inquiry = await inquireBill('OTHER_BILLS', ids);
      if (!inquiry.result) tellNothingToPay(inquiry);
      else if (isHere()) navigation.navigate('BillDepositSelectScreen', { billInfo: inquiry.answer, ...ids });
    });

  return (
    <PayingStep
      step={1}
      steps={3}
      isNextOff={!ids.billId || !ids.payId}
      isBusy={isBusy}
      onNext={() => void handleNext()}
    >
      <AppText style={{ textAlign: 'center' }}>{t('ENTER_BILL_ID_N_PAY_ID')}</AppText>
      {(['billId', 'payId'] as const).map((name) => (
        <BillNumberField
          key={name}
          name={name}
          value={ids[name]}
          onChange={(number) => change({ [name]: number })}
          isHeld={isBusy}
        />
      ))}
    </PayingStep>
  );
});
