import type { BusinessInvitation } from '@/core/stores/types';
import { readableEmail } from '@/features/account/shared/contact';
import { leftToRightText, lineAfterName } from '@/ui/look/leftToRight';

/** How to reach a person: what members, invitations and the like have in common. */
export interface Contact {
  email?: string;
  mobile?: string;
}

export const normEmail = (email: string | undefined) => (email ?? '').trim().toLowerCase();

/** One text for all the ways to write an Iranian mobile number. */
export function normMobileKey(mobile: string | undefined): string {
  const digits = (mobile ?? '').replace(/\D/g, '');
  return /^(0\d|9)\d{9}$/.test(digits) ? `98${digits.slice(-10)}` : digits;
}

/** The same text for the same person, and an empty one for nobody. */
export function getContactKey({ email, mobile }: Contact): string {
  const address = normEmail(email);
  if (address) return `email:${address}`;
  const number = normMobileKey(mobile);
  return number && `mobile:${number}`;
}

/** What stands for a person without a name. */
export const displayContact = ({ email, mobile }: Contact): string =>
  readableEmail((email ?? '').trim()) || (mobile ?? '').trim() || '-';

/** Who sends an invitation: a name alone anybody could take. */
export const inviterOf = ({
  creatorUserDisplayName: name,
  creatorUserEmail,
  creatorUserMobile,
}: BusinessInvitation) => {
  const contact = leftToRightText(displayContact({ email: creatorUserEmail, mobile: creatorUserMobile }));
  return name ? lineAfterName(name, ` (${contact})`) : contact;
};
