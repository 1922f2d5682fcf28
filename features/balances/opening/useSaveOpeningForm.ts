import type { CompanyOwner } from '@/api/registers';
import type { VoucherItem } from '@/api/vouchers';
import { businessStore } from '@/core/stores/business';
import type { FinancialYear } from '@/core/stores/types';
import { useBusy } from '@/ui/waiting/useBusy';
import { writeOpeningDraft } from './openingDraft';
import { replaceOpeningLines, type OpeningAccounts, type OpeningKind, type OpeningRow } from './openingLines';

/** What every form of the opening balance is given. */
export interface OpeningFormProps {
  /** Called with false when the form closes. */
  setIsModalVisible: (isVisible: boolean) => void;
  /** All lines of the opening balance. */
  openingBalance: readonly VoucherItem[];
  /** Receives them as a save has stored them. */
  setOpeningBalance: (lines: VoucherItem[]) => void;
  ownersList: readonly CompanyOwner[];
  selectedFY: FinancialYear;
  accounts: OpeningAccounts;
}

/** Writes a form's rows into the draft on this device, with the owners' lines that follow from them. */
export function useSaveOpeningForm(kind: OpeningKind, form: OpeningFormProps) {
  const { isBusy, run } = useBusy();
  const handleSaveOpeningBalance = (rows: readonly OpeningRow[], isPart = false) =>
    run(async () => {
      const { openingBalance, ownersList: owners, accounts, selectedFY } = form;
      const lines = replaceOpeningLines(openingBalance, { kind, rows, isPart, owners, accounts });
      await writeOpeningDraft(businessStore.selectedBusinessId, selectedFY._id, lines, openingBalance);
      form.setOpeningBalance(lines);
      form.setIsModalVisible(false);
    });
  return { isSaving: isBusy, handleSaveOpeningBalance };
}
