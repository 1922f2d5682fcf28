import { useState } from 'react';
import { useQuery } from '@tanstack/react-query';
import { hasChanged } from '@/core/hasChanged';
import { readAtOpening } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { useLongForm } from '@/core/useLongForm';
import { usePaymentGateways } from '@/features/payments/shared/paymentGatewayQueries';
import { businessSettingsQuery } from '@/session/businessData';
import { toDocumentForm, toInvoiceBody, usualTexts, type DocumentForm, type OpenedDocument } from './documentForm';
import type { DocumentKind } from './documentKind';

/**
 * The number that the server suggests for a new document. Without an answer the document gets its number when it is
 * saved.
 */
const useSuggestedNumber = ({ type, getNumber }: DocumentKind, businessId: string, isWanted: boolean) =>
  useQuery({
    queryKey: ['documentNumber', type, businessId],
    enabled: isWanted,
    queryFn: async () => (await getNumber(businessId))?.invoiceNumber ?? '',
    staleTime: 'static',
    gcTime: 0,
    retry: false,
  });

const keptOfDocument = (form: DocumentForm) => ({
  ...toInvoiceBody(form),
  reviewRequired: form.reviewRequired,
  newAttachments: form.newAttachments,
});

/** The document being written, with what its form has to know beside it. Call it inside an observer. */
export function useDocumentForm(kind: DocumentKind, record?: OpenedDocument | DocumentForm, isDuplicate = false) {
  const businessId = businessStore.selectedBusinessId;
  const [initial] = useState(() => toDocumentForm(record, isDuplicate));
  const form = useLongForm(initial, keptOfDocument);
  const { formState, fillIn } = form;
  const [usual, setUsual] = useState(usualTexts);
  const number = useSuggestedNumber(kind, businessId, !initial._id && !isDuplicate);
  // A new document is taxed as the business is by now, and shows it: a colleague may have changed that.
  useQuery({ ...businessSettingsQuery(businessId), ...readAtOpening, enabled: !initial._id });
  // The same goes for its terms and for how to pay, unless the user has written others: an old card may be closed.
  const newest = usualTexts();
  if (!record && hasChanged(newest, usual)) {
    setUsual(newest);
    const { termsAndConditions, paymentDescription } = formState;
    fillIn({
      ...(termsAndConditions === usual.termsAndConditions && { termsAndConditions: newest.termsAndConditions }),
      ...(paymentDescription === usual.paymentDescription && { paymentDescription: newest.paymentDescription }),
    });
  }
  const payment = usePaymentGateways({ isWanted: kind.hasPaymentMethods, isRenewed: true });

  const suggested = number.data;
  if (suggested && suggested !== formState.fetchedInvoiceNumber && !formState._id) {
    fillIn({
      fetchedInvoiceNumber: suggested,
      // Doesn't replace a number that the user has typed.
      ...(formState.invoiceNumber === formState.fetchedInvoiceNumber && { invoiceNumber: suggested }),
    });
  }
  if (kind.offersUsualMethods && formState.wantsUsualMethods && payment.hasFetched && !payment.isLoading) {
    const active = payment.methods.filter((method) => method.active);
    fillIn({ wantsUsualMethods: false, gatewayIds: active.map(({ _id }) => _id) });
  }

  return { ...form, businessId, initial, isNumberLoading: number.isFetching, payment };
}
