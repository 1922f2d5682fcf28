import { checkTolvar, enableTolvar } from '@/api/bankServices';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { logEvent } from '@/core/telemetry';
import { isResultUnknown } from '@/features/banking/shared/reportBankFailure';
import { selectedBankProperties } from '@/session/BankContext';

const { id } = selectedBankProperties;

/** Without an answer the bank is asked whether it sends them now: they are paid for then. */
async function enableOrLook(depositNumber: string): Promise<ApiEnvelope | undefined> {
  const reply = await enableTolvar(id, depositNumber);
  if (!isResultUnknown(reply)) return reply;
  const status = await checkTolvar(id);
  return status?.success && status.data?.result?.subscriptionActivated ? { success: true } : reply;
}

/** Has an SMS sent at each transaction. The deposit pays for it. */
export async function enableNotices(depositNumber: string): Promise<ApiEnvelope | undefined> {
  const reply = await enableOrLook(depositNumber);
  if (reply?.success) logEvent('sms_receive_enabled');
  // The bank tab asks anew whether it has to offer them.
  if (reply?.success || isResultUnknown(reply)) businessStore.updateHasFetchedTolvarDataBefore(false);
  return reply;
}
