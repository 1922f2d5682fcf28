import { useTranslation } from '@/core/translations/LanguageProvider';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { useSaveRegister, type RegisterChange, type RegisterType } from './registers';

/** Saves what a register's form holds and tells the user. `onSaved` is not called for a user who has left the form. */
export function useRegisterForm<Type extends RegisterType>(type: Type, onSaved: () => void) {
  const { t } = useTranslation();
  const { isBusy, run } = useBusy();
  const { mutateAsync: save } = useSaveRegister(type);
  const submit = (change: RegisterChange<Type>, readMore?: () => Promise<object>) =>
    run(async (isHere) => {
      try {
        const form = { ...change.form, ...(await readMore?.()) };
        const { message } = await save({ ...change, form });
        ToastIt(t(message || 'saved'));
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        return;
      }
      if (isHere()) onSaved();
    });
  return { isBusy, submit };
}
