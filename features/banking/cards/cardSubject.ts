import { t } from '@/core/translations/LanguageProvider';
import { inGroups } from '@/features/banking/shared/numbers/bankNumbers';
import type { OrderSubject } from '@/features/banking/shared/orders/useBankOrder';

/** Names what is ordered for a card, by an already translated title. */
export const cardSubject = (title: string, pan: string | undefined): OrderSubject => ({
  title,
  rows: [{ label: t('CARD_NUM'), value: inGroups(pan), isNumber: true }],
});
