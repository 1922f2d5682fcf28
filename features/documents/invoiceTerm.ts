import type { Invoice } from '@/api/invoices';
import { preferencesStore } from '@/core/stores/preferences';
import { calculateRemainingAmount } from '@/features/figures/invoiceState';
import { dayOfInstant } from '@/ui/dates/dates';
import { Palette } from '@/ui/look/Palette';

/** How near an invoice is to the day on which it must be paid: in a colour, and as the share of the time that is over. */
export function invoiceTerm(invoice: Invoice, now = Date.now()) {
  const { createDate = now, dueDate } = invoice;
  const remaining = Number(calculateRemainingAmount(invoice) ?? NaN);
  // Also settled if the customer has paid too much.
  const isSettled = remaining <= 0;
  if (!dueDate || isSettled) return { remaining, isSettled, colour: Palette.neutralDark, share: 0 };
  const elapsed = dueDate > createDate ? (now - createDate) / (dueDate - createDate) : 1;
  const colour =
    dayOfInstant(dueDate) <= dayOfInstant(now)
      ? preferencesStore.NEWCOLORS.errorRed
      : elapsed > 0.5
        ? Palette.warningDark
        : Palette.neutralDark;
  return { remaining, isSettled, colour, share: Math.min(Math.max(elapsed, 0), 1) };
}
