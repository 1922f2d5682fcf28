import type { BankBill } from '@/api/bills';
import { t } from '@/core/translations/LanguageProvider';

/** How the bank calls a bill. */
export const billTitle = ({ title, foreignTitle }: BankBill) => title || (foreignTitle ? t(foreignTitle) : '');
