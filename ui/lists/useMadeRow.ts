import { useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { useScrollToPart } from '@/core/platform/window/keyboard';
import { useLatestCallback } from '@/core/useLatestCallback';

/**
 * Scrolls a form to the row that the user makes in it, which may lie out of sight: call `expect` before it is made. The row
 * `madeId` takes the `ref`. A `List` has `newRowsOf` for that.
 */
export function useMadeRow(ids: readonly string[] | undefined) {
  const [known, setKnown] = useState<readonly string[]>();
  const madeId = known && ids?.findLast((id) => !known.includes(id));
  const ref = useRef<View>(null);
  const scrollToPart = useLatestCallback(useScrollToPart());
  useEffect(() => {
    if (madeId) scrollToPart(ref.current);
  }, [madeId, scrollToPart]);
  return { madeId, ref, expect: () => setKnown(ids) };
}
