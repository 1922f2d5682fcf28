import { runInAction } from 'mobx';
import { getTerminals } from '@/api/gateway';
import { businessStore } from '@/core/stores/business';
import type { PayTerminal } from '@/core/stores/types';

/** The terminal that all gateway screens use. If it no longer exists, the first one. For observers. */
export function useSelectedTerminal(): PayTerminal | undefined {
  const { payTerminals, selectedTerminalId } = businessStore;
  return payTerminals.find(({ id }) => id === selectedTerminalId) ?? payTerminals.at(0);
}

let asked = 0;
let shown = 0;

/**
 * Loads a business's terminals. A later answer is never overtaken by an earlier one. If another business is selected by then, they are only returned. To check a change,
 * pass the business for which it was sent.
 */
export async function loadTerminals(companyId = businessStore.selectedBusinessId) {
  const turn = ++asked;
  const reply = await getTerminals(companyId);
  if (!reply?.success || turn < shown || companyId !== businessStore.selectedBusinessId) return reply;
  shown = turn;
  const terminals = reply.data ?? [];
  runInAction(() => {
    businessStore.updatePayTerminals(terminals);
    if (!businessStore.selectedTerminalId && terminals.length) businessStore.updateSelectedTerminalId(terminals[0].id);
    businessStore.updateHasFetchedPeloraPayDataBefore(true);
  });
  return reply;
}

/**
 * After a terminal was created or changed, or may have been: the gateway tab reads the list anew, and shows this one if
 * its id is known. `companyId` is the business for which that was done.
 */
export function showTerminal(companyId: string, terminalId: string | undefined) {
  if (companyId !== businessStore.selectedBusinessId) return;
  runInAction(() => {
    businessStore.updateHasFetchedPeloraPayDataBefore(false);
    if (terminalId) businessStore.updateSelectedTerminalId(terminalId);
  });
}

/** Shows at once that a terminal was switched: reading the list again may fail. */
export function markEnabled(companyId: string, terminalId: string, enabled: boolean) {
  if (companyId !== businessStore.selectedBusinessId) return;
  businessStore.updatePayTerminals(
    businessStore.payTerminals.map((terminal) => (terminal.id === terminalId ? { ...terminal, enabled } : terminal)),
  );
}
