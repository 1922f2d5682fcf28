import { useTranslation } from '@/core/translations/LanguageProvider';
import { StatePill } from '@/features/documents/StatePill';
import { Palette } from '@/ui/look/Palette';

const looks = {
  ACCEPT: ['accepted', Palette.successLight],
  PENDING: ['pending', Palette.warningLight],
  REQUEST_CHANGES: ['REQUEST_CHANGES', Palette.secondaryLighter],
  REJECT: ['rejected', Palette.errorLight],
} as const;

const isKnown = (state: string | undefined): state is keyof typeof looks => state !== undefined && state in looks;

export const estimateStateText = (state: string): string => (isKnown(state) ? looks[state][0] : state);

/** How an estimate stands with its customer. */
export function EstimateStateChip({ state }: { state?: string }) {
  const { t } = useTranslation();
  if (!isKnown(state)) return null;
  const [text, fill] = looks[state];
  return <StatePill text={t(text)} fill={fill} style={{ alignSelf: 'flex-start', minWidth: 88 }} />;
}
