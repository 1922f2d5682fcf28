import { selectedDepositToOpen, type DepositToOpen } from '@/features/banking/shared/deposits/depositToOpen';

/** What every new account begins with: the deposit that the app offers, under the name that the bank gives it here. */
export const newAccountDeposit: DepositToOpen = {
  ...selectedDepositToOpen,
  depositTypeName: 'سپرده سرما\u064Aه گذار\u064A کوتاه مدت-و\u064Aژه کاربران پلورا-حق\u064Aق\u064A',
};
