import { Pressable } from 'react-native';
import { SwitchMark } from './SwitchMark';

interface SwitchProps {
  /** What a screen reader calls it. */
  label: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  disabled?: boolean;
}

/** A switch at the end of a row that does something else by itself. */
export function Switch({ label, isOn, onChange, disabled }: SwitchProps) {
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={label}
      aria-checked={isOn}
      disabled={disabled}
      onPress={() => onChange(!isOn)}
      style={{
        minWidth: 44,
        height: 44,
        alignItems: 'flex-end',
        justifyContent: 'center',
        opacity: disabled ? 0.5 : 1,
      }}
    >
      <SwitchMark isOn={isOn} />
    </Pressable>
  );
}
