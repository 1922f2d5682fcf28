import { businessStore } from '@/core/stores/business';
import { bankSession } from '@/session/bankSession';

/** Whether the deposits or the cards were read since something was last done at the bank. For observers. */
export const isKnown = (list: 'deposits' | 'cards') =>
  businessStore.hasFetchedBankDataBefore && !(list === 'cards' && bankSession.state.haveCardsFailed);
