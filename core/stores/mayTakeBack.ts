import type { Authority } from './authorities';
import { businessStore } from './business';
import { userAccountStore } from './userAccount';

/** Whether the user may delete this: what they have entered themselves, or with this right what colleagues have. */
export const mayTakeBack = ({ creatorId }: { creatorId?: string }, authority: Authority): boolean =>
  creatorId === userAccountStore.id || businessStore.hasAuthority(authority);
