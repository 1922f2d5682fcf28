import { useQuery } from '@tanstack/react-query';
import { getSuggestedSlug } from '@/api/chartOfAccounts';
import { businessStore } from '@/core/stores/business';
import type { AccountSide } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useFormState } from '@/core/useFormState';
import {
  useCreateAccountSlugFourthLevel,
  useCreateDetailTypeThirdLevel,
  useCreateGeneralTypeFirstLevel,
  useCreateSubsidiaryTypeSecondLevel,
} from '@/features/accounting/shared/coaChanges';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import type { NodeValues } from './AccountNodeForm';
import { coaLevels } from './coaLevels';

type Suggestion = Awaited<ReturnType<typeof getSuggestedSlug>>;

export const pickSuggestedSlug = (reply: Suggestion): string =>
  String(reply?.suggestedSlug ?? reply?.itemInfo?.suggestedSlug ?? '').trim();

interface NewNodeOptions {
  /** From 0, the general types, to 3, the accounts. */
  level: number;
  /** Leads to the node that takes the new one; empty for a general type. */
  parentSlug: string;
  fyId: string;
  debitCredit?: AccountSide;
  /** Closes the form. Not called if the user has left it already. */
  onCreated: (name: string) => void;
}

/** A node that is being added to the chart of a financial year. Call it inside an observer. */
export function useNewNode({ level, parentSlug, fyId, debitCredit = 'DEBIT', onCreated }: NewNodeOptions) {
  const { t } = useTranslation();
  const { selectedBusinessId } = businessStore;
  const { word } = coaLevels[level];
  const { mutateAsync: create } = [
    useCreateGeneralTypeFirstLevel(selectedBusinessId, fyId),
    useCreateSubsidiaryTypeSecondLevel(selectedBusinessId, fyId),
    useCreateDetailTypeThirdLevel(selectedBusinessId, fyId),
    useCreateAccountSlugFourthLevel(selectedBusinessId, fyId),
  ][level];
  const { isBusy, run } = useBusy();
  const isPlaced = level === 0 || Boolean(parentSlug);
  const { formState, updateFormState } = useFormState<NodeValues>({
    name: '',
    slug: '',
    debitCredit,
    ...(level === 3 && { accountType: 'ACCOUNT' }),
  });

  // Only for display: the server chooses the code, which may differ by then.
  const suggestion = useQuery({
    queryKey: ['coa', 'suggested-slug', selectedBusinessId, fyId, word, parentSlug],
    enabled: Boolean(selectedBusinessId && fyId && isPlaced),
    queryFn: async () => pickSuggestedSlug(await getSuggestedSlug(selectedBusinessId, fyId, word, parentSlug)),
    staleTime: Infinity,
    gcTime: 0,
  });

  const submit = () =>
    run(async (isHere) => {
      const { slug = '', accountType = 'ACCOUNT', ...node } = formState;
      try {
        const { message } = await create({ ...node, apiSlug: parentSlug, slug: slug.trim(), accountType });
        ToastIt(t(message || 'SAVED'));
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        return;
      }
      if (isHere()) onCreated(node.name);
    });

  return {
    form: { values: formState, onChange: updateFormState, suggestedSlug: suggestion.data },
    canSave: isPlaced && formState.name !== '',
    isBusy,
    submit: () => void submit(),
  };
}
