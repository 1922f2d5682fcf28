import type { BusinessInvitation } from '@/core/stores/types';
import { readableEmail } from '@/features/account/shared/contact';
import { leftToRightText, lineAfterName } from '@/ui/look/leftToRight';

/** How to reach a person: what members, invitations and the like have in common. */
export interface Contact {
  email?: string;
  mobile?: string;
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
