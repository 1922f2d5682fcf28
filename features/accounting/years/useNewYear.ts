import { useMutation } from '@tanstack/react-query';
import type { CreateFinancialYearPayload } from '@/api/financialYears';
import { useFormState } from '@/core/useFormState';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { buildCreateFinancialYearPayload, type NewYear } from './chartSources';
import { useChartSource } from './useChartSource';
import { useCreateYear, yearsKey } from './yearChanges';

/** The form of a new year, for an observer. `onCreated` is called while the form is still open. */
export function useNewYear(initial: Pick<NewYear, 'default'>, onCreated: () => void) {
  const { formState: year, updateFormState: change } = useFormState<NewYear>({ title: '', ...initial });
  const chart = useChartSource();
  const companyId = businessStore.selectedBusinessId;
  const createYear = useCreateYear();
  const { mutateAsync: send } = useMutation({
    mutationKey: yearsKey(companyId),
    mutationFn: (made: CreateFinancialYearPayload) => createYear(companyId, made),
  });
  const { isBusy, run } = useBusy();
  const payload = buildCreateFinancialYearPayload(year, chart.source, chart.ownYears);
  const create = () =>
    run(async (isHere) => {
      const reply = payload && (await send(payload));
      if (!reply?.success) {
        ToastItAlert(t(reply?.message || 'problem'));
        return;
      }
      ToastIt(t('WEB_FISCAL_YEAR_WAS_SUCCESSFULLY_CREATED'));
      if (isHere()) onCreated();
    });
  return { year, change, chart, canCreate: payload !== undefined, isCreating: isBusy, create: () => void create() };
}
