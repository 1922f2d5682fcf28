import { businessStore } from '@/core/stores/business';
import { namesNewAccount, namesNewPayee } from './newPayee';

const mayNamePayees = () => businessStore.hasAuthority('UPDATE_COMPANY');

/** Whether these texts, which all customers read, wait for `useProof`. Whoever may name no card there hears so at once. */
export const needsProof: typeof namesNewPayee = (...texts) =>
  namesNewPayee(...texts) && (mayNamePayees() || !namesNewAccount(...texts));

/** The same for the notes on new documents, where only managers name pages too. */
export const notesNeedProof: typeof namesNewPayee = (...texts) => mayNamePayees() && namesNewPayee(...texts);
