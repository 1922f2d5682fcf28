import { businessStore } from '@/core/stores/business';
import { formatNumber } from '@/ui/amounts/formatNumber';

/** A number of loyalty points, written as the selected business writes its amounts. */
export function formatPoints(points: number | undefined): string {
  const { currencyDecimalPlaces, currencyformat } = businessStore.selectedBusinessSettings;
  return String(formatNumber(points || 0, currencyDecimalPlaces || '0', currencyformat || ',.'));
}
