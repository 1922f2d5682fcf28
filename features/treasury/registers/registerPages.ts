import type { TafsilKind } from '@/api/accountingReports';
import type { TextKey } from '@/core/texts/tables';
import type { WrittenRegister } from '@/features/registers/RegisterForm';
import type { TreasuryRoutes } from '@/features/treasury/treasuryRoutes';

interface RegisterPages {
  list: keyof TreasuryRoutes;
  listTitle: TextKey;
  create: keyof TreasuryRoutes;
  edit: keyof TreasuryRoutes;
  editTitle: TextKey;
  /** Its name in the reports on the books. */
  inReports: TafsilKind;
}

/** Where the records of a register are listed, added and changed. */
export const registerPages = {
  BANK: {
    list: 'BanksScreen',
    listTitle: 'BANKS',
    create: 'CreateBankScreen',
    edit: 'EditBankScreen',
    editTitle: 'EDIT_BANK_ACCOUNT',
    inReports: 'banks',
  },
  CASH: {
    list: 'CashScreen',
    listTitle: 'CASH_LIST',
    create: 'CreateCashScreen',
    edit: 'EditCashScreen',
    editTitle: 'EDIT_CASH_ACCOUNT',
    inReports: 'cash',
  },
  PETTY_CASH: {
    list: 'PettyCashScreen',
    listTitle: 'PETTY_CASH_LIST',
    create: 'CreatePettyCashScreen',
    edit: 'EditPettyCashScreen',
    editTitle: 'EDIT_PETTY_CASH_ACCOUNT',
    inReports: 'pettyCash',
  },
} satisfies Record<WrittenRegister, RegisterPages>;

const types = Object.keys(registerPages) as WrittenRegister[];

/** Which register the page with this route is about. */
export const registerOf = (route: keyof TreasuryRoutes): WrittenRegister =>
  types.find((type) => (Object.values(registerPages[type]) as string[]).includes(route))!;
