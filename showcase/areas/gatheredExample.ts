import { newAccountDeposit } from '@/features/accountOpening/newAccountDeposit';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { selectedCurrency } from '@/features/banking/shared/deposits/depositToOpen';

/** What the steps may have gathered, for tests and the showcase. */
export const gatheredExample: NewAccountRoutes['NewAccountPaymentScreen'] = {
  selectedCurrency,
  selectedDepositToOpen: newAccountDeposit,
  userInfo: { nationalCode: '0081234562' },
  selectedBranch: { code: 113, name: 'سعادت‌آباد' },
  customerInfo: {
    birthLocationCode: 1001,
    birthLocationName: 'تهران',
    issueLocationCode: 101,
    issueLocationName: 'تهران',
    jobTitleId: '116',
    jobTitleName: 'نجار',
    religionCode: 1,
    religionName: 'اسلام',
  },
  interestDay: 1,
  registerCardInfo: {
    activate: true,
    address: 'خیابان شریعتی، پلاک ۱۸',
    postalCode: '1939613411',
    city: 'تهران',
    province: 'تهران',
  },
};
