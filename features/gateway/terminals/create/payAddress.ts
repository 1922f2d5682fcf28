import { checkTerminalAvailabilty } from '@/api/gateway';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';

/** Whether this can be the last part of a payment page's address. */
export const isValidSlug = (text: string): boolean => /^[a-z][a-z0-9-]{3,}$/.test(text);

/** Whether nobody has this address yet. Tells the user when it is taken, or when that can't be found out. */
export async function isAddressFree(identity: string): Promise<boolean> {
  const reply = await checkTerminalAvailabilty(identity);
  if (reply?.success && reply.data?.available) return true;
  if (reply?.success && reply.data) ToastItAlert(t('THIS_URL_IS_ALREADY_TAKEN'));
  else ToastItAlert(t((!reply?.success && reply?.message) || 'problem'));
  return false;
}
