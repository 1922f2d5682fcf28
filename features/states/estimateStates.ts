import type { EstimateState } from '@/api/estimates';
import { lightColours } from '@/core/stores/themeColours';
import type { TextKey } from '@/core/texts/tables';
import { Palette } from '@/ui/look/Palette';
import type { PillLook } from '@/ui/text/StatePill';

interface EstimateStateFacts {
  text: TextKey;
  /** On the estimate and in lists of them. */
  look: PillLook;
  calendarLook: PillLook;
  /** Whether it still matters until when the offer holds. */
  canExpire: boolean;
}

// The calendar's colours are the same in both themes.
const { darkOrange, darkPurple, errorRed, lightErrorRed, lightGreen, lightPurple, lightYellow, primary } = lightColours;

/** How an estimate stands with its customer, as the whole app shows it. */
export const estimateStates: Record<EstimateState, EstimateStateFacts> = {
  PENDING: {
    text: 'pending',
    look: { fill: Palette.warningLight },
    calendarLook: { fill: lightYellow, border: darkOrange, fontWeight: '500' },
    canExpire: true,
  },
  ACCEPT: {
    text: 'accepted',
    look: { fill: Palette.successLight },
    calendarLook: { fill: lightGreen, border: primary, fontWeight: '500' },
    canExpire: false,
  },
  REQUEST_CHANGES: {
    text: 'REQUEST_CHANGES',
    look: { fill: Palette.secondaryLighter },
    calendarLook: { fill: lightPurple, border: darkPurple, fontWeight: '500' },
    canExpire: true,
  },
  REJECT: {
    text: 'rejected',
    look: { fill: Palette.errorLight },
    calendarLook: { fill: lightErrorRed, border: errorRed, fontWeight: '700' },
    canExpire: true,
  },
};
