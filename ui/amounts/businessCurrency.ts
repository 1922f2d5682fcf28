import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { rialToPersianWordsToman } from './amountInWords';
import { isDecimalNumber } from './checks';

const isRial = () => businessStore.selectedBusinessSettings.currencyCode === 'IRR' && userAccountStore.isPersian;

/** The selected business's currency as the interface writes it. */
export function businessCurrency(): string {
  return isRial() ? 'ریال' : (businessStore.selectedBusinessSettings.currencyCode ?? '');
}

/** An amount in toman words, for a rial business in the Persian interface; nothing elsewhere or without an amount. */
export function amountInTomans(amount: string | number | null | undefined): string {
  return amount && isDecimalNumber(amount) && isRial() ? `${rialToPersianWordsToman(amount)} تومان` : '';
}
