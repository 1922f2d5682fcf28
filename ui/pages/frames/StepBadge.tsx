/*
 * Lays out the total, a slash and the step in this order, and picks the flex direction that puts
 * the step leftmost whichever way the language runs. Screen readers get the plain numbers, such as
 * "2 / 3".
 */
import { observer } from 'mobx-react-lite';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { Badge } from '@/ui/icons/Badge';
import { AppText } from '@/ui/text/AppText';

interface StepBadgeProps {
  step: number;
  steps: number;
}

/**
 * Pads but never cuts: 3 gives "03", 12 stays "12" and 100 stays "100".
 */
const twoDigits = (count: number) => String(count).padStart(2, '0');

/** Which step of how many, as "02/03" from the left in both directions. */
export const StepBadge = observer(function StepBadge({ step, steps }: StepBadgeProps) {
  const { border, neutralDark } = preferencesStore.NEWCOLORS;
  return (
    <Badge
      size={56}
      accessible
      accessibilityRole="text"
      accessibilityLabel={`${step} / ${steps}`}
      style={{ borderWidth: 1, borderColor: border, flexDirection: isRtl() ? 'row' : 'row-reverse' }}
    >
      <AppText style={{ fontSize: 14, color: neutralDark }}>{twoDigits(steps)}</AppText>
      <AppText style={{ fontSize: 14, color: neutralDark }}>/</AppText>
      <AppText style={{ fontSize: 14, fontWeight: '700' }}>{twoDigits(step)}</AppText>
    </Badge>
  );
});
