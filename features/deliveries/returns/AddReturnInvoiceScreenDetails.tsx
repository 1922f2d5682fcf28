import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { getInvoiceById } from '@/api/invoices';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { readCurrentBooks } from '@/features/accounting/shared/coaQueries';
import { OutsideYearNote } from '@/features/accounting/shared/years/OutsideYearNote';
import { renewReturned } from '@/features/deliveries/quantities/quantities';
import type { ReturnInvoiceRoutes } from '@/features/deliveries/ReturnInvoiceStack';
import { DateWithToday } from '@/features/deliveries/shared/DateWithToday';
import { useCreateReturn } from '@/features/deliveries/shared/deliveryQueries';
import { useStepBack } from '@/features/deliveries/shared/useStepBack';
import { returnTotalPrice } from '@/features/figures/documentArithmetic';
import { returnWorth } from '@/features/figures/returnWorth';
import { useRegister } from '@/features/registers/registers';
import { useBusinessSettings } from '@/session/useBusinessSettings';
import { amountText, countsInRials } from '@/ui/amounts/businessCurrency';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { leaveUnasked } from '@/ui/pages/LeaveQuestion';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { createVoucherInfo } from './returnVoucher';

/** The second step of a return: when and why, and what it enters in the books. */
export default observer(function AddReturnInvoiceScreenDetails() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { invoiceData, returnedInvoices, selectedItems, type, details } =
    useRoute<RouteProp<ReturnInvoiceRoutes, 'AddReturnInvoiceScreenDetails'>>().params;
  const { selectedBusinessId: companyId, selectedBusinessSettings } = businessStore;
  const isInRials = countsInRials();
  const [sentDate, setSentDate] = useState(details?.sentDate ?? null);
  const [description, setDescription] = useState(details?.description ?? '');
  const goBack = useStepBack({ sentDate, description });
  const cameBefore = returnedInvoices?.flatMap((one) => one.items) ?? [];
  const [shownTotal, setShownTotal] = useState(() => returnTotalPrice(invoiceData, cameBefore, selectedItems));
  const vatAccounts = useRegister('VAT');
  const hasSettings = useBusinessSettings();
  const { mutateAsync: createInvoiceReturn } = useCreateReturn(companyId, invoiceData);
  const { isBusy, run } = useBusy();

  const openInvoice = () =>
    navigation.navigate('AddInvoiceStack', {
      screen: 'InvoiceDetailsScreen',
      params: { invoiceDetails: invoiceData },
    });

  const handleSave = (date: number) =>
    run(async (isHere) => {
      // Loads the accounts first, as the business may post returns to accounts of its own.
      const [books, vatList, newest] = await Promise.all([
        readCurrentBooks(companyId).catch(() => undefined),
        vatAccounts.records ?? vatAccounts.refetch({ cancelRefetch: false }).then(({ data }) => data),
        getInvoiceById(companyId, invoiceData._id),
      ]);
      if (!books || !vatList) {
        ToastItAlert(t('problem'));
        return;
      }
      if (!newest?.success || !newest.data) {
        ToastItAlert(t(newest?.message || 'problem'));
        return;
      }
      const { items: lines = [], customerInfo, returnFromSaleInvoices = returnedInvoices } = newest.data;
      const items = renewReturned(selectedItems, lines);
      const earlier = returnFromSaleInvoices?.flatMap((one) => one.items) ?? [];
      const worth = returnWorth(newest.data, { earlier, returned: items, isInRials }, selectedBusinessSettings);
      // A colleague may have changed the invoice since the quantities were chosen.
      const total = returnTotalPrice(newest.data, cameBefore, items);
      if (total !== shownTotal) {
        setShownTotal(total);
        ToastItAlert(`${t('RETURN_TOTAL_CHANGED')} ${amountText(total)}`);
        return;
      }
      const voucherInfo = createVoucherInfo(worth, {
        companyId,
        companyFinancialYearId: books.fyId,
        description,
        sentDate: date,
        customerCode: customerInfo?.accCode,
        paths: books.paths,
        vatAccounts: vatList,
        isInRials,
      });
      try {
        const { message } = await createInvoiceReturn({
          invoiceId: invoiceData._id,
          invoiceNumber: invoiceData.invoiceNumber,
          items,
          sentDate: date,
          description,
          type,
          voucherInfo,
        });
        ToastIt(t(message || 'SUCCESS'));
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        return;
      }
      if (isHere()) leaveUnasked(openInvoice);
    });

  return (
    <StepFrame
      title={`${t(type)} ${invoiceData.invoiceNumber}`}
      onCancel={openInvoice}
      step={2}
      steps={2}
      onBack={goBack}
      nextTitle={t('CREATE')}
      isNextOff={!hasSettings || !sentDate || !description.trim() || !selectedItems.length}
      isBusy={isBusy}
      onNext={() => {
        if (sentDate) void handleSave(sentDate);
      }}
    >
      <DateWithToday title={t('DATE_OF_RETURN')} value={sentDate} onChange={setSentDate} />
      <OutsideYearNote date={sentDate} />
      <FloatingLabelInput
        required
        placeholder={t('description')}
        multiline
        numberOfLines={3}
        value={description}
        onChangeText={setDescription}
      />
    </StepFrame>
  );
});
