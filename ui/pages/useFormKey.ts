import { useState } from 'react';
import { businessStore } from '@/core/stores/business';

/**
 * The `key` of a form that a screen's parameters fill. Opening the screen for another record, or selecting another
 * business, gives a new form. For observers.
 */
export function useFormKey(params: object | undefined): string {
  const [opening, setOpening] = useState({ params, count: 0 });
  if (opening.params !== params) setOpening({ params, count: opening.count + 1 });
  return `${businessStore.selectedBusinessId} ${opening.count}`;
}
