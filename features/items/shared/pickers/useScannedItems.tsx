import { useRef, useState } from 'react';
import { searchItemByBarcode, type Item } from '@/api/items';
import type { BarcodeRead } from '@/core/platform/pictures/BarcodeCamera';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useBarcodeScanner } from '@/ui/pictures/useBarcodeScanner';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useIsHere } from '@/ui/waiting/useIsHere';

/**
 * `scan` finds the items with the barcode that the user holds before the camera. `scannedItems` are these until they are
 * forgotten; `scannerDialogs` is to be drawn by the caller.
 */
export function useScannedItems({ onFound, onNone }: { onFound?: () => void; onNone?: () => void }) {
  const { t } = useTranslation();
  const { scan, scannerDialogs } = useBarcodeScanner();
  const isHere = useIsHere();
  const [scannedItems, setScannedItems] = useState<Item[]>();
  const [isSearching, setIsSearching] = useState(false);
  /** Counts the searches, so that late answers to older ones are ignored. */
  const asked = useRef(0);

  const handleSearchByBarcode = async ({ data: code }: BarcodeRead) => {
    const mine = (asked.current += 1);
    setIsSearching(true);
    const reply = await searchItemByBarcode(businessStore.selectedBusinessId, 0, code);
    if (mine !== asked.current || !isHere()) return;
    setIsSearching(false);
    if (!reply?.success) ToastItAlert(t('itemSearchProblem'));
    else if (reply.data?.length) {
      setScannedItems(reply.data);
      onFound?.();
    } else {
      onNone?.();
      ToastItAlert(t('noItemBarcode'));
    }
  };

  return {
    scannedItems,
    isSearching,
    scan: () => scan((read) => void handleSearchByBarcode(read)),
    forget: () => {
      asked.current += 1;
      setIsSearching(false);
      setScannedItems(undefined);
    },
    scannerDialogs,
  };
}
