import { useState } from 'react';
import { businessStore } from '@/core/stores/business';

/**
 * The `key` of a form that a screen's parameters fill: whoever opens the screen for another record, while it is still
 * open, gets a new form, and so does another business. For observers.
 */
export function useFormKey(params: object | undefined): string {
  const [opening, setOpening] = useState({ params, count: 0 });
  if (opening.params !== params) setOpening({ params, count: opening.count + 1 });
  return `${businessStore.selectedBusinessId} ${opening.count}`;
}
