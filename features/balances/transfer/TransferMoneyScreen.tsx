import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useListChange } from '@/core/request/useListChange';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useFormState } from '@/core/useFormState';
import { useAccountTypePrefixes } from '@/features/accounting/shared/accountTypePrefixes';
import { readPostingPaths } from '@/features/accounting/shared/coaQueries';
import { voucherKeys } from '@/features/accounting/shared/vouchers/voucherQueries';
import { OutsideYearNote } from '@/features/accounting/shared/years/OutsideYearNote';
import { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import { useCreateVoucherOnce } from '@/features/journal/shared/createVoucherOnce';
import { AmountInput } from '@/ui/amounts/AmountInput';
import { moneyError } from '@/ui/amounts/moneyError';
import { DateField } from '@/ui/dates/DateField';
import { today } from '@/ui/dates/dates';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { FormPage } from '@/ui/pages/frames/FormPage';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { emptyTransferLine, isTransferComplete, transferVoucher, type BalanceTransferForm } from './transfer';
import { TransferAccountPicker } from './TransferAccountPicker';

/** Moves money between the business's own cash boxes, bank accounts and petty cash, by a voucher. */
export default observer(function TransferMoneyScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const [companyId] = useState(businessStore.selectedBusinessId);
  const { selectedFY, readFYId, yearSelector, isClosed } = useScreenYear({ isForEntries: true, followsBusiness: true });
  const types = useAccountTypePrefixes();
  const { formState: form, updateFormState } = useFormState<BalanceTransferForm>({
    amount: '',
    description: '',
    date: today(),
    from: emptyTransferLine,
    to: emptyTransferLine,
  });
  const { isBusy, run } = useBusy();
  const createOnce = useCreateVoucherOnce(companyId);
  const { mutateAsync: create } = useListChange(
    voucherKeys.all,
    async () => {
      const fyId = await readFYId(form.date);
      return createOnce(fyId, async () => transferVoucher(form, await readPostingPaths(companyId, fyId)));
    },
    'problem',
  );
  const amountError = moneyError(form.amount);
  const hasTypes = types.accountTypePrefixes.length > 0;
  const canSave = hasTypes && selectedFY !== undefined && !isClosed && isTransferComplete(form);

  const save = () =>
    run(async (isHere) => {
      if (!canSave) return;
      try {
        const { message } = await create();
        ToastIt(t(message || 'SUCCESS'));
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        return;
      }
      if (isHere()) navigation.goBack();
    });

  let body = <LoadFailed isInset failure={types.error?.message} onRetry={() => void types.refetch()} />;
  if (types.isLoading) body = <Loading />;
  else if (hasTypes) {
    body = (
      <>
        {yearSelector}
        <DateField
          title={t('date')}
          value={form.date}
          setDatePicked={(date) => updateFormState({ date: Number(date) })}
          shouldNotNull
        />
        <OutsideYearNote date={form.date} year={selectedFY} />
        <AmountInput
          placeholder={t('amount')}
          required
          keyboardType="decimal-pad"
          value={form.amount}
          onChangeText={(amount) => updateFormState({ amount })}
          hasError={amountError !== undefined}
          errorText={amountError && t(amountError)}
        />
        <FloatingLabelInput
          placeholder={t('description')}
          required
          multiline
          numberOfLines={3}
          value={form.description}
          onChangeText={(description) => updateFormState({ description })}
        />
        <AppText style={{ marginTop: 24, fontSize: 14, fontWeight: '500' }}>{t('TRANSFER_FROM')}</AppText>
        <TransferAccountPicker viValues={form.from} setViValues={(from) => updateFormState({ from })} />
        <AppText style={{ marginTop: 24, fontSize: 14, fontWeight: '500' }}>{t('TRANSFER_TO')}</AppText>
        <TransferAccountPicker viValues={form.to} setViValues={(to) => updateFormState({ to })} />
      </>
    );
  }
  return (
    <FormPage
      title={t('TRANSFER_MONEY')}
      onSave={() => void save()}
      saveTitle={t('create')}
      isSaving={isBusy}
      deactive={!canSave}
    >
      {body}
    </FormPage>
  );
});
