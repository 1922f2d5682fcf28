import { SelectField } from './SelectField';

interface ChoiceFieldProps<Value> {
  /** Already translated. */
  title: string;
  /** What each choice stands for. Its name is its text key. */
  choices: Readonly<Record<string, Value>>;
  value: Value;
  onChange: (value: Value) => void;
}

/** The field for one of a few fixed values, as filters have them. */
export function ChoiceField<Value>({ title, choices, value, onChange }: ChoiceFieldProps<Value>) {
  return (
    <SelectField
      selectorTitle={title}
      items={Object.keys(choices)}
      defaultValueByIndex={Object.values(choices).indexOf(value)}
      handleSelect={(choice) => onChange(choices[choice])}
    />
  );
}
