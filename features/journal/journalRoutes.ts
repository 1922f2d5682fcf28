import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** Vouchers, ledgers, VAT and tags, in the stack of the books. */
export type JournalRoutes = {
  AccountDetailsScreen: { slug: string; name?: string; selectedFY?: object };
  AddJournalEntryScreen:
    | { entryData?: object; mode?: string; isFromBank?: boolean; depositData?: object; statementData?: object }
    | undefined;
  EditJournalEntryScreen: { entryData: object };
  JournalLedgerScreen: undefined;
  GeneralLedgerScreen: undefined;
  AllAccountsScreen: undefined;
  VatScreen: undefined;
  CreateVatScreen: undefined;
  EditVatScreen: { selectedVat: object };
  VatReportScreen: undefined;
  AnalyticalTagsScreen: undefined;
  CreateTagDefinitionScreen: undefined;
};

export const journalScreens: Screens<JournalRoutes> = {
  AccountDetailsScreen: comingSoon,
  AddJournalEntryScreen: comingSoon,
  EditJournalEntryScreen: comingSoon,
  JournalLedgerScreen: comingSoon,
  GeneralLedgerScreen: comingSoon,
  AllAccountsScreen: comingSoon,
  VatScreen: comingSoon,
  CreateVatScreen: comingSoon,
  EditVatScreen: comingSoon,
  VatReportScreen: comingSoon,
  AnalyticalTagsScreen: comingSoon,
  CreateTagDefinitionScreen: comingSoon,
};
