import { lightColours } from '@/core/stores/themeColours';
import type { InvoiceMark } from '@/features/figures/invoiceState';
import type { IconName } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import type { PillLook } from '@/ui/text/StatePill';

interface InvoiceMarkFacts {
  /** On the invoice and in lists of them. */
  look: PillLook;
  calendarLook: PillLook;
  /** Stands for it where there is no room for pills. */
  icon?: IconName;
}

// These colours are the same in both themes.
const { darkOrange, errorRed, lightBlue, lightErrorRed, lightGreen, lightYellow, navyBlue, primary } = lightColours;

const strong = { fontWeight: '700', ink: 'white' } as const;
const outlined = (fill: string, border: string): PillLook => ({ fill, border, fontWeight: '700' });
const red = { look: { ...strong, fill: errorRed }, calendarLook: { ...strong, fill: errorRed, border: errorRed } };
const delivery = { look: { fill: Palette.secondaryLighter }, calendarLook: outlined(lightBlue, navyBlue) };

/** How all that can be said about an invoice is shown. */
export const invoiceMarks: Record<InvoiceMark, InvoiceMarkFacts> = {
  paid: {
    look: { fill: Palette.primaryDark },
    calendarLook: { ...strong, fill: primary, border: primary },
    icon: 'payment-green',
  },
  VOIDED: red,
  PARTIAL_PAYMENT: {
    look: { fill: Palette.successLight },
    calendarLook: outlined(lightGreen, primary),
    icon: 'payment-yellow',
  },
  UNPAID: {
    look: { fill: Palette.errorLight },
    calendarLook: outlined(lightYellow, darkOrange),
    icon: 'payment-grey',
  },
  overdue: { look: { fill: Palette.warningLight }, calendarLook: outlined(lightErrorRed, errorRed) },
  NOT_DELIVERED: { ...delivery, icon: 'delivery-grey' },
  PARTIALLY_DELIVERED: { ...delivery, icon: 'delivery-yellow' },
  DELIVERED: { ...delivery, icon: 'delivery-green' },
  HAS_RETURNS: red,
};
