import { useState } from 'react';
import type { PinForm } from './pinRules';

export function usePinForm(known?: Partial<PinForm>) {
  const [form, setForm] = useState<PinForm>({
    pin: '',
    newPin: '',
    confirmNewPin: '',
    cvv2: '',
    month: '',
    year: '',
    ...known,
  });
  /** What binds a field to its part of the form. */
  const field = (name: keyof PinForm) => ({
    value: form[name],
    onChangeText: (text: string) => setForm((current) => ({ ...current, [name]: text })),
  });
  return { form, field };
}
