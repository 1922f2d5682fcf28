import { stackOf } from '@/ui/pages/stackOf';
import { InviteScreen } from './invite/InviteScreen';

export default stackOf<{ InviteScreen: undefined }>({ InviteScreen });
