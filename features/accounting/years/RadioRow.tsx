import { RadioButton } from '@/ui/choices/RadioButton';

interface RadioRowProps {
  selected: boolean;
  /** Already translated. */
  label: string;
  onPress: () => void;
}

/** One of several answers, each in its own row. */
export const RadioRow = ({ selected, label, onPress }: RadioRowProps) => (
  <RadioButton
    reverse
    label={label}
    status={selected ? 'checked' : 'unchecked'}
    onPress={onPress}
    style={{ gap: 12 }}
  />
);
