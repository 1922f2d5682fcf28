import { stackOf } from '@/ui/pages/stackOf';
import { BusinessInviteScreen } from './invitations/BusinessInviteScreen';

/** Replaces the app until a user without a business has answered all invitations. */
export default stackOf<{ BusinessInviteScreen: undefined }>({ BusinessInviteScreen });
