import type { EstimateState } from '@/api/estimates';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { estimateStates } from '@/features/states/estimateStates';
import { forState } from '@/core/forState';
import { StatePill } from '@/ui/text/StatePill';

/** How an estimate stands with its customer. */
export function EstimateStateChip({ state }: { state?: EstimateState }) {
  const { t } = useTranslation();
  const facts = forState(estimateStates, state);
  return facts ? (
    <StatePill text={t(facts.text)} look={facts.look} style={{ alignSelf: 'flex-start', minWidth: 88 }} />
  ) : null;
}
