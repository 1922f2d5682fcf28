import { useEffect, useState } from 'react';
import { getCardSummary, type CardSummary } from '@/api/bankCards';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';

/** What the bank knows of a card when its page opens. The page shows what it has without it, too. */
export function useCardSummary(pan: string | undefined) {
  const [summary, setSummary] = useState<Partial<CardSummary>>();
  useEffect(() => {
    let isShown = true;
    void getCardSummary(businessStore.selectedBankDetailsObj.bankId, pan ?? '').then((reply) => {
      if (!isShown) return;
      if (!reply?.success) ToastItAlert(t(reply?.message || 'problem'));
      setSummary((reply?.success && reply.data?.result) || {});
    });
    return () => {
      isShown = false;
    };
  }, [pan]);
  return { summary: summary ?? {}, isLoading: !summary };
}
