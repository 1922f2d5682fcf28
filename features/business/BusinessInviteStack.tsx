import { stackOf } from '@/ui/pages/stackOf';
import { BusinessInviteScreen } from './invitations/BusinessInviteScreen';

/** Stands in place of the app until a user without a business has answered the invitations to others'. */
export default stackOf<{ BusinessInviteScreen: undefined }>({ BusinessInviteScreen });
