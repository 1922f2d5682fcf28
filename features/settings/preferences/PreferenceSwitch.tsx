import { Pressable } from 'react-native';
import { SwitchMark } from '@/ui/choices/SwitchMark';

interface PreferenceSwitchProps {
  /** What a screen reader calls it. */
  label: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
}

export function PreferenceSwitch({ label, isOn, onChange }: PreferenceSwitchProps) {
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={label}
      aria-checked={isOn}
      onPress={() => onChange(!isOn)}
      style={{ minWidth: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' }}
    >
      <SwitchMark isOn={isOn} />
    </Pressable>
  );
}
