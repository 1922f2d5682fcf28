import { observer } from 'mobx-react-lite';
import type { DepositBean } from '@/api/bankDeposits';
import { useStepDeposit } from '@/features/banking/shared/deposits/chosenDeposit';
import { DepositPicker } from '@/features/banking/shared/deposits/DepositPicker';
import { OpeningStep } from './OpeningStep';

interface DepositStepProps {
  step: number;
  /** Already translated. */
  heading: string;
  description: string;
  onNext: (chosen: DepositBean) => void;
}

/** A step that asks for one of the customer's deposits, whichever it is. */
export const DepositStep = observer(function DepositStep({ step, heading, description, onNext }: DepositStepProps) {
  const [chosen, setChosen] = useStepDeposit('CREATE_PELORA_DEPOSIT', step);
  return (
    <OpeningStep
      step={step}
      hasFlatlist
      isNextOff={!chosen?.depositNumber}
      onNext={() => {
        if (chosen) onNext(chosen);
      }}
    >
      <DepositPicker heading={heading} description={description} chosen={chosen} onPress={setChosen} />
    </OpeningStep>
  );
});
