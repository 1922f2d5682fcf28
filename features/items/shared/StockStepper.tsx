import { useTranslation } from '@/core/translations/LanguageProvider';
import { Stepper } from '@/ui/amounts/Stepper';

interface StockStepperProps {
  /** As it was typed. */
  value: string;
  onChangeText: (text: string) => void;
  hasError?: boolean;
  /** Writes what it is into the field, where no heading above does. */
  hasLabel?: boolean;
}

/** A stock that is typed, or counted up and down by one. It can't be counted below 0. */
export function StockStepper({ hasLabel, ...field }: StockStepperProps) {
  const { t } = useTranslation();
  return (
    <Stepper {...field} label={t('quantityStock')} isLabelHidden={!hasLabel} canTakeOne={Number(field.value) >= 1} />
  );
}
