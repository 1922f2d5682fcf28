import {
  updateDeliveryNotePrefix,
  updateEstimatePrefix,
  updateExpensePrefix,
  updateIncomePrefix,
  updateInvoicePrefix,
} from '@/api/company';
import { businessStore } from '@/core/stores/business';
import type { DocumentKind } from '@/core/stores/types';
import { saveBusinessSettings } from '@/features/business/shared/saveBusinessSettings';
import { checkErrors } from '@/ui/amounts/checks';

/** The setting that holds each kind's prefix, and the operation that changes it. */
export const documentPrefixes = {
  invoice: { field: 'invoiceNumberPrefix', update: updateInvoicePrefix },
  estimate: { field: 'estimateNumberPrefix', update: updateEstimatePrefix },
  expense: { field: 'expenseNumberPrefix', update: updateExpensePrefix },
  income: { field: 'incomeNumberPrefix', update: updateIncomePrefix },
  delivery: { field: 'invoiceDeliveryNumberPrefix', update: updateDeliveryNotePrefix },
} as const;

export interface NumberingForm {
  prefix: string;
  startingNumber: string;
  enabled: boolean;
}

/** Where a kind's numbers start, as the settings at hand have it. */
export function getDocumentSettingInitialValues(kind: DocumentKind): Omit<NumberingForm, 'prefix'> {
  const entry = businessStore.selectedBusinessSettings.documentSettings?.numbering?.[kind];
  return { enabled: Boolean(entry?.enabled), startingNumber: String(entry?.startingNumber ?? '') || '1' };
}

export const isStartingNumber = (text: string) => /^\d+$/.test(text) && !checkErrors(text);

/** The prefix goes first, by its own operation. It stays changed when the server then refuses the starting number. */
export async function saveNumbering(
  kind: DocumentKind,
  { prefix, startingNumber, enabled }: NumberingForm,
): Promise<'refused' | 'prefixOnly' | 'saved'> {
  const { field, update } = documentPrefixes[kind];
  const companyId = businessStore.selectedBusinessId;
  const prefixReply = await saveBusinessSettings({ [field]: prefix }, (id) => update(id, prefix));
  if (!prefixReply?.success) return 'refused';
  if (businessStore.selectedBusinessId !== companyId) return 'prefixOnly';

  const entry = { startingNumber: Number(startingNumber), enabled };
  const reply = await saveBusinessSettings(({ documentSettings }) => ({
    documentSettings: { ...documentSettings, numbering: { ...documentSettings?.numbering, [kind]: entry } },
  }));
  return reply?.success ? 'saved' : 'prefixOnly';
}
