import type { DeliveryNote } from '@/api/deliveryNotes';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { displayDate } from '@/ui/dates/dates';
import { ownDirection } from '@/ui/look/leftToRight';

/** Names the first two items; dots stand for the rest. */
function itemPhrase([first = '', second, ...more]: string[]): string {
  if (second === undefined) return first;
  const both = `${first} ${t('AND')} ${second}`;
  return more.length ? `${both}  ${t('AND')}...` : both;
}

/** What the customer is told of a delivery. Names and numbers may be in another direction than the sentence. */
export function deliveryMessage(note: DeliveryNote): string {
  const { customerInfo, submittedItems, carrier, dateOfSending, sendPartNumber } = note;
  const customer = ownDirection(customerInfo?.customerDisplayName);
  const business = ownDirection(businessStore.selectedBusiness?.name);
  const goods = itemPhrase(submittedItems.map(({ name }) => ownDirection(name)));
  return [
    `${t('DEAR_CUSTOMER')} ${customer}`,
    `${t('YOUR_PURCHASE_FROM')} ${business} ${t('INCLUDING')} ${goods} ${t('HAS_BEEN_DELIVERED')}`,
    carrier && `${t('DELIVERED_BY')}: ${ownDirection(carrier)}`,
    dateOfSending && `${t('dateOfSending')}: ${displayDate(dateOfSending, userAccountStore.language)}`,
    sendPartNumber && `${t('sendPartNumber')}: ${ownDirection(sendPartNumber)}`,
  ]
    .filter(Boolean)
    .join('\n');
}
