import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { pressOnce } from '@/ui/look/heldPresses';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { useKeyboardVisible } from '@/ui/pages/useKeyboardVisible';
import { useSettled } from '@/ui/pages/useSettled';
import { StepBadge } from './StepBadge';

export interface StepButtonsProps {
  /** Which of how many steps; without them there is no badge. */
  step?: number;
  steps?: number;
  /** The secondary button, which is left out without this. */
  onBack?: () => void;
  backTitle?: string;
  isBackOff?: boolean;
  onNext: () => void;
  nextTitle?: string;
  isNextOff?: boolean;
  /** What the main button does is under way. */
  isBusy?: boolean;
}

/** The foot of a step: the way back, which step it is, and the way on. It steps aside for the keyboard. */
export const StepButtons = observer(function StepButtons({
  step,
  steps,
  onBack,
  backTitle,
  isBackOff,
  onNext,
  nextTitle,
  isNextOff,
  isBusy,
}: StepButtonsProps) {
  const { t } = useTranslation();
  const isKeyboardVisible = useKeyboardVisible();
  const isSettled = useSettled(step);
  if (isKeyboardVisible) return null;
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        padding: 16,
        pointerEvents: isSettled ? 'auto' : 'none',
      }}
    >
      {onBack ? (
        <View style={{ flex: 2 }}>
          <SecondaryButton
            title={backTitle ?? t('PREV')}
            deactive={isBackOff || isBusy}
            onPress={() => pressOnce(onBack)}
          />
        </View>
      ) : null}
      {step && steps ? <StepBadge step={step} steps={steps} /> : null}
      <View style={{ flex: 3 }}>
        <PrimaryButton
          title={nextTitle ?? t('APPLY_N_NEXT')}
          deactive={isNextOff}
          isLoading={isBusy}
          onPress={onNext}
        />
      </View>
    </View>
  );
});
