/** Whether a form holds something else than it began with. `filled` names what the app fills in by itself. */
export function hasChanged<Form extends object>(
  form: Form,
  initial: Form,
  filled: readonly (keyof Form & string)[] = [],
): boolean {
  const inputOf = (one: Form) =>
    JSON.stringify(one, (key, value: unknown) => ((filled as readonly string[]).includes(key) ? undefined : value));
  return inputOf(form) !== inputOf(initial);
}
