import { useState } from 'react';
import { useQuery } from '@tanstack/react-query';
import type { PaymentGateway } from '@/api/payments';
import { businessStore } from '@/core/stores/business';
import { useFormState } from '@/core/useFormState';
import { loadPaymentGateways } from '@/session/businessData';
import { toDocumentForm, type DocumentForm, type OpenedDocument } from './documentForm';
import type { DocumentKind } from './documentKind';

const once = { staleTime: 0, gcTime: 0, retry: false, refetchOnWindowFocus: false, refetchOnReconnect: false };

/** The number that the server suggests for a new document. Without an answer it gives one when the document is saved. */
const useSuggestedNumber = ({ type, getNumber }: DocumentKind, businessId: string, isWanted: boolean) =>
  useQuery({
    ...once,
    queryKey: ['documentNumber', type, businessId],
    enabled: isWanted,
    queryFn: async () => (await getNumber(businessId))?.invoiceNumber ?? '',
  });

/** The ways in which customers can pay the selected business. For observers. */
function usePaymentMethods(businessId: string, isWanted: boolean) {
  const { error, isFetching, refetch } = useQuery({
    ...once,
    queryKey: ['paymentGateways', businessId],
    enabled: isWanted,
    queryFn: async () => {
      await loadPaymentGateways(businessId);
      if (!businessStore.hasFetchedPaymentGateways) throw new Error('problem');
      return true;
    },
  });
  return {
    methods: businessStore.paymentGateways as unknown as PaymentGateway[],
    isLoaded: businessStore.hasFetchedPaymentGateways && !isFetching,
    isLoading: isFetching,
    hasFailed: error !== null && !isFetching,
    retry: () => void refetch(),
  };
}

/** The document being written, with what its form has to know beside it. Call it inside an observer. */
export function useDocumentForm(kind: DocumentKind, record?: OpenedDocument | DocumentForm, isDuplicate = false) {
  const businessId = businessStore.selectedBusinessId;
  const [initial] = useState(() => toDocumentForm(record, isDuplicate));
  const { formState, updateFormState } = useFormState(initial);
  const number = useSuggestedNumber(kind, businessId, !initial._id && !isDuplicate);
  const payment = usePaymentMethods(businessId, kind.hasPaymentMethods);

  const suggested = number.data;
  if (suggested && suggested !== formState.fetchedInvoiceNumber && !formState._id) {
    updateFormState({
      fetchedInvoiceNumber: suggested,
      // What the user has written stays.
      ...(formState.invoiceNumber === formState.fetchedInvoiceNumber && { invoiceNumber: suggested }),
    });
  }
  if (kind.offersUsualMethods && formState.wantsUsualMethods && payment.isLoaded) {
    const active = payment.methods.filter((method) => method.active);
    updateFormState({ wantsUsualMethods: false, gatewayIds: active.map(({ _id }) => _id) });
  }

  return { businessId, initial, formState, updateFormState, isNumberLoading: number.isFetching, payment };
}
