import { bankingScreens, type BankingRoutes } from '@/features/banking/bankingRoutes';
import { transferScreens, type TransferRoutes } from '@/features/transfers/transferRoutes';
import { depositScreens, type DepositRoutes } from '@/features/deposits/depositRoutes';
import { billScreens, type BillRoutes } from '@/features/bills/billRoutes';
import { sayadScreens, type SayadRoutes } from '@/features/sayad/sayadRoutes';
import { bankVoucherScreens, type BankVoucherRoutes } from '@/features/journal/bankVoucherRoutes';
import { stackOf } from '@/ui/pages/stackOf';

export type BankingStackRoutes = BankingRoutes &
  TransferRoutes &
  DepositRoutes &
  BillRoutes &
  SayadRoutes &
  BankVoucherRoutes;

/** Everything that is done at the partner bank. */
export default stackOf<BankingStackRoutes>({
  ...bankingScreens,
  ...transferScreens,
  ...depositScreens,
  ...billScreens,
  ...sayadScreens,
  ...bankVoucherScreens,
});
