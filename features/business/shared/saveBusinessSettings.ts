import { updateBusinessSettings } from '@/api/company';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import type { BusinessSettings } from '@/core/stores/types';
import { loadBusinessSettings } from '@/session/businessData';

type Change = Partial<BusinessSettings> | ((current: BusinessSettings) => Partial<BusinessSettings>);

/** Sends the record; some fields have an operation of their own, such as a prefix or the language. */
type Send = (companyId: string, settings: BusinessSettings) => Promise<ApiEnvelope | undefined>;

let lastWrite: Promise<unknown> = Promise.resolve();

/**
 * Changes some settings of the selected business, on the server and in the store. The server takes the record whole, so
 * there is one write at a time, and each lays only its own fields over the record as it is when its turn comes. A
 * change inside a nested record is a function of the current settings. Nothing is returned when nothing could be sent.
 */
export function saveBusinessSettings(
  change: Change,
  send: Send = updateBusinessSettings,
): Promise<ApiEnvelope | undefined> {
  const companyId = businessStore.selectedBusinessId;
  const write = lastWrite.then(() => writeSettings(companyId, change, send));
  lastWrite = write.catch(() => undefined);
  return write;
}

async function writeSettings(companyId: string, change: Change, send: Send): Promise<ApiEnvelope | undefined> {
  const isSelected = () => businessStore.selectedBusinessId === companyId;
  const withChange = () => {
    const current = businessStore.selectedBusinessSettings;
    return { ...current, ...(typeof change === 'function' ? change(current) : change) };
  };
  if (!companyId || !isSelected()) return undefined;
  // The defaults that stand in for unloaded settings must never reach the server.
  if (businessStore.settingsBusinessId !== companyId && !(await loadBusinessSettings(companyId))) return undefined;

  const reply = await send(companyId, withChange());
  if (reply?.success && isSelected()) businessStore.updateSelectedBusinessSettings(withChange());
  return reply;
}
