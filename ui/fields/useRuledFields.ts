import { useState } from 'react';

type Rules<Form> = { [Name in keyof Form]: (text: string, form: Form) => boolean };

/** A form of texts that are each checked by a rule, but never while somebody is still writing there. */
export function useRuledFields<Form extends object & Record<keyof Form, string>>(
  start: Form | (() => Form),
  rules: Rules<Form>,
  /** Says that a field is wrong when it was left empty, too. */
  { isEmptyWrong = false } = {},
) {
  const [form, setForm] = useState(start);
  const [focused, setFocused] = useState<keyof Form>();
  const [left, setLeft] = useState<readonly (keyof Form)[]>([]);
  const isWrong = (name: keyof Form) =>
    focused !== name && (form[name] !== '' || (isEmptyWrong && left.includes(name))) && !rules[name](form[name], form);

  const write = (name: keyof Form, text: string) => setForm((current) => ({ ...current, [name]: text }));
  const names = Object.keys(rules) as (keyof Form)[];
  return {
    form,
    write,
    /** Something is marked as wrong. */
    hasErrors: names.some(isWrong),
    /** What every rule takes, marked or not. */
    isRight: names.every((name) => rules[name](form[name], form)),
    /** What binds a field to its part of the form. */
    field: (name: keyof Form) => ({
      value: form[name],
      onChangeText: (text: string) => write(name, text),
      onFocus: () => setFocused(name),
      onBlur: () => {
        setFocused((current) => (current === name ? undefined : current));
        setLeft((current) => [...new Set([...current, name])]);
      },
      hasError: isWrong(name),
      required: true,
      autoCorrect: false,
      autoComplete: 'off' as const,
    }),
  };
}
