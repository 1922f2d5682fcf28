import type { AccountDeletionReply } from '@/api/account';

const reasons = {
  ACCOUNT_DELETE_SOLE_MANAGER: 'WEB_ACCOUNT_DELETE_SOLE_MANAGER',
  ACCOUNT_DELETE_NO_OTHER_MANAGER_FOR_CREATOR: 'WEB_ACCOUNT_DELETE_NO_OTHER_MANAGER',
  ACCOUNT_DELETE_PELORA_COMPANY: 'WEB_ACCOUNT_DELETE_PELORA_COMPANY',
} as const;

/** The text that says why an account was not deleted. */
export function accountDeleteErrorToastKey(reply: AccountDeletionReply | undefined) {
  const message = reply?.message;
  if (message === 'SERVER_PROOF_NEEDED') return message;
  const code = typeof message === 'object' ? message?.code : undefined;
  return code && Object.hasOwn(reasons, code) ? reasons[code as keyof typeof reasons] : 'WEB_ACCOUNT_DELETE_FAILED';
}
