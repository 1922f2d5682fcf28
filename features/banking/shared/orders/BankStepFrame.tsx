import type { ComponentProps } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { useSecretScreen } from '@/features/banking/shared/secrets/useSecretScreen';

interface BankStepFrameProps extends Omit<ComponentProps<typeof StepFrame>, 'onCancel' | 'onBack'> {
  /** Pictures may be taken of it. */
  isOpenToPictures?: boolean;
}

/** A step of a wizard at the bank: "cancel" leads to the bank's tab, and from the second step on a button leads back. */
export const BankStepFrame = observer(function BankStepFrame({
  isOpenToPictures = false,
  step = 1,
  ...frame
}: BankStepFrameProps) {
  const navigation = useNavigation<AppNavigation>();
  useSecretScreen(!isOpenToPictures);
  return (
    <StepFrame
      {...frame}
      step={step}
      onCancel={() => navigation.navigate('Tabs', { screen: 'BankStack' })}
      onBack={step > 1 ? () => navigation.goBack() : undefined}
    />
  );
});
