import { checkTerminalAvailabilty } from '@/api/gateway';
import { t } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

/** Whether this can be the last part of a payment page's address. */
export const isValidSlug = (text: string): boolean => /^[a-z][a-z0-9-]{3,}$/.test(text);

/** Whether nobody has this address yet. Tells the user when it is taken, or when that can't be found out. */
async function isAddressFree(identity: string): Promise<boolean> {
  const reply = await checkTerminalAvailabilty(identity);
  if (reply?.success && reply.data?.available) return true;
  if (reply?.success && reply.data) ToastItAlert(t('THIS_URL_IS_ALREADY_TAKEN'));
  else ToastItAlert(t((!reply?.success && reply?.message) || 'problem'));
  return false;
}

/**
 * Goes on if nobody else has the address, and if the user hasn't typed another one meanwhile: it can't be changed
 * later.
 */
export function useFreeAddress(identity: string, goOn: () => void) {
  const { isBusy, run } = useBusy();
  const goOnWith = useLatestCallback((checked: string) => {
    if (checked === identity) goOn();
  });
  const handleNext = () =>
    run(async (isHere) => {
      if ((await isAddressFree(identity)) && isHere()) goOnWith(identity);
    });
  return { isBusy, handleNext };
}
