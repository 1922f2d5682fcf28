import { useState } from 'react';

export type IndexValue = number | string | null | undefined;

/** The position that a caller preselects: a number of 0 or more; -1 for anything else, which selects nothing. */
export function toSelectedIndex(value: IndexValue): number {
  const index = Number(value ?? -1);
  return value !== '' && index >= 0 ? index : -1;
}

export interface Choice {
  item: string;
  index: number;
}

/** The selection of a drop-down: what the user chose last, until the caller preselects something else. */
export function useSelection(
  items: readonly string[],
  defaultValueByIndex: IndexValue,
  defaultValue?: string,
): [selected: Choice | undefined, choose: (choice: Choice) => void] {
  const byIndex = toSelectedIndex(defaultValueByIndex);
  const preselected = byIndex < 0 && defaultValue ? items.indexOf(defaultValue) : byIndex;
  const [lastPreselected, setLastPreselected] = useState(preselected);
  const [chosen, setChosen] = useState<Choice>();
  if (preselected !== lastPreselected) {
    setLastPreselected(preselected);
    setChosen(undefined);
  }
  if (!chosen) {
    const item = items.at(preselected);
    return [preselected >= 0 && item !== undefined ? { item, index: preselected } : undefined, setChosen];
  }
  // The list may have changed since. The index comes first, as two entries may read the same.
  const index = items[chosen.index] === chosen.item ? chosen.index : items.indexOf(chosen.item);
  return [{ item: chosen.item, index }, setChosen];
}
