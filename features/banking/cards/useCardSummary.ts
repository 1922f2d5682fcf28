import { useQuery } from '@tanstack/react-query';
import { getCardSummary, type CardSummary } from '@/api/bankCards';
import { readAtOpening } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { bankQuery } from '@/features/banking/shared/connection/bankQuery';
import { ToastItAlert } from '@/ui/toasts/toasts';

/** What the bank knows of a card when its page opens. The page shows what it has without it, too. For observers. */
export function useCardSummary(pan = '') {
  const { data, isFetching, error, refetch } = useQuery({
    ...bankQuery(['cardSummary', pan], () => getCardSummary(businessStore.selectedBankDetailsObj.bankId, pan)),
    ...readAtOpening,
    gcTime: 0,
    meta: { onError: ({ message }: Error) => ToastItAlert(t(message)) },
  });
  const summary: Partial<CardSummary> = data?.data?.result ?? {};
  return { summary, isLoading: isFetching, failure: error?.message, reload: () => void refetch() };
}
